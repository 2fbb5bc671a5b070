/*
 * Receives the info that ReactiveAtlasAnimator forwards before completing its stream.
 */
namespace Hexhold.Animation;

public delegate void ProjectileOnCompleteActionDelegate(ProjectileOnCompleteActionInfo info);
