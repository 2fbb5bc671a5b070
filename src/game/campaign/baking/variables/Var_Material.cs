/*
 * Carries a material between jobs; clearing only drops the reference.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_Material : AbstractVar<Material>;
