namespace Hexhold.WorldMap;

/// <summary>What one spawn point of a battlefield sends.</summary>
public sealed class SquadWaveInfo
{
    public Vector2Int coords;
    public string direction = "";

    /// <summary>None switches the point off.</summary>
    public Player owner;
    public WarriorType warrior;

    /// <summary>Warriors added with each wave.</summary>
    public int unitsAdd;
    public float cooldown;
    public bool isObsolete;

    /// <summary>The point is on and has nobody to send.</summary>
    public bool LacksWarrior => owner != Player.None && warrior == WarriorType.None;

    public SquadWaveInfo Clone() => (SquadWaveInfo)MemberwiseClone();
}
