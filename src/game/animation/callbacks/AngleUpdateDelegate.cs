/*
 * Receives the angle in degrees that AngleUpdateSubscription.Invoke passes on.
 */
namespace Hexhold.Animation;

public delegate void AngleUpdateDelegate(float angle);
