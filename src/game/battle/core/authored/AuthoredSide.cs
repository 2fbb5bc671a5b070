namespace Hexhold.BattleCore;

/// <summary>One army of an <see cref="AuthoredBattle"/>. What is left out keeps the default army's figure.</summary>
public sealed class AuthoredSide
{
    public int? food;

    /// <summary>Seconds between two units of food.</summary>
    public float? foodSeconds;

    /// <summary>Of its buildings, and with them of its warriors and abilities.</summary>
    public int level = 1;

    /// <summary>The types that differ from <see cref="level"/>. A type at level 0 cannot be built.</summary>
    public Dictionary<BuildType, int> levels = [];

    /// <summary>Charges, where they are not those of the side's hero.</summary>
    public int? mercenaries;

    public int? arrows;
    public int? dragons;
}
