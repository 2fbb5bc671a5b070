/*
 * Carries an int between jobs; once cleared, reading it throws instead of giving 0.
 */
namespace Hexhold.CampaignMapBaking;

public sealed class Var_int : AbstractVar<int>;
