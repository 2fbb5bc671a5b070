namespace Hexhold.BattleCore;

/// <summary>A building that a side owns when the battle starts.</summary>
public sealed class BuildingConfig
{
    public BuildType type;

    /// <summary>The site's position, truncated toward zero.</summary>
    public Vector2Int coords;

    public int numPikeman;
    public int numArcher;
    public int numCavalry;

    /// <summary>The army's stats for <see cref="type"/>, linked when the army is initialised.</summary>
    public BuildingTTX? ttx;

    public void Init()
    {
        if (ttx?.type != type)
            throw new InvalidOperationException($"TTX not assigned for {this}");
    }

    public override string ToString() => $"{nameof(BuildingConfig)}({type})";

    internal BuildingConfig Copy()
    {
        var copy = (BuildingConfig)MemberwiseClone();
        copy.ttx = null;
        return copy;
    }
}
