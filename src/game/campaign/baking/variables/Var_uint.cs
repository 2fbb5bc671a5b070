/*
 * Carries a uint between jobs; after Clear, reading it throws until it is written again.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_uint : AbstractVar<uint>;
