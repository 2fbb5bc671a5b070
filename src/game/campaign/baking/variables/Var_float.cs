/*
 * Carries a float between jobs; 0 counts as a value, not as missing.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_float : AbstractVar<float>;
