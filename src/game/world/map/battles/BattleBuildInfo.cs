namespace Hexhold.WorldMap;

/// <summary>A building or building site of a battlefield, known by where it stands.</summary>
public sealed class BattleBuildInfo
{
    public BuildType buildType;

    /// <summary>Its position on the field, truncated towards zero.</summary>
    public Vector2Int coords;
    public Player owner;

    /// <summary>It no longer matches anything on the field.</summary>
    public bool isObsolete;

    public BattleBuildInfo Clone() => (BattleBuildInfo)MemberwiseClone();
}
