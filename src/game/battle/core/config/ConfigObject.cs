namespace Hexhold.BattleCore;

/// <summary>A record of a battle's configuration. Every battle works on its own copy of the design data.</summary>
public abstract class ConfigObject
{
    public const string MENU = "Game/Battle Parameters/";

    /// <summary>Validates the record and builds its lookup tables afresh.</summary>
    public abstract void Init();

    /// <summary>An independent copy of the design fields. Sprites, sounds and templates stay shared.</summary>
    public abstract ConfigObject Clone();

    protected static List<T> CloneAll<T>(List<T> records)
        where T : ConfigObject => records.ConvertAll(record => (T)record?.Clone()!);
}
