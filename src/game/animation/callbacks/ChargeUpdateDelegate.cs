/*
 * Receives the charge that ChargeUpdateSubscription.Invoke passes on, between 0 and 1.
 */
namespace Hexhold.Animation;

public delegate void ChargeUpdateDelegate(float charge);
