/*
 * Receives the animator's scaled DeltaTime, which is 0 during a soft pause.
 */
namespace Hexhold.Animation;

public delegate void AnimationUpdateDelegate(int deltaTime);
