namespace Hexhold.Obsolete36.Parameters;

/// <summary>What buildings and squads have in common. The fields are named as in the stored text.</summary>
public class CombatUnitParameters
{
    public int armor_per_unit = 2;
    public int damage_per_unit = 1;
    public float attack_cooldown = 1;
    public float attack_distance = 1;
    public float fow_sight_radius = 1;
    public float fow_reveal_radius = 1;
}
