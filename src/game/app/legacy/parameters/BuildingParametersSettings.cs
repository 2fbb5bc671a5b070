namespace Hexhold.Obsolete36.Parameters;

/// <summary>The parameters of one type of building, and how they grow with its level.</summary>
public sealed class BuildingParametersSettings : CombatUnitParameters
{
    public int construction_cost = 15;
    public int upgrade_cost = 200;
    public int loss_points = 200;
    public int capture_points = 100;
    public int units_capacity = 20;
    public int produce_amount = 1;
    public float units_produce_time = 2;
    public float units_reduce_time = 1;
    public float upgrade_cost_modifier = 0.5f;
    public float units_capacity_modifer = 20;
    public float produce_time_modifier = 0.019f;
    public float produce_amount_modifier = 100;
    public float attack_cooldown_modifier = 0.019f;
}
