/*
 * Carries a string between jobs; an empty one can be read, a null one fails.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_string : AbstractVar<string>;
