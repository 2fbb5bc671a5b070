namespace Hexhold.Obsolete36.Parameters;

/// <summary>The parameters of one kind of warrior.</summary>
public sealed class SquadParametersSettings : CombatUnitParameters
{
    public UnitLevel? unitLevel;
    public float move_speed = 1;
    public float move_reduce_modifier = 1;
    public float rotate_speed = 1;
    public float body_radius = 0.3f;
}
