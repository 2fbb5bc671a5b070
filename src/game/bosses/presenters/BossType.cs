namespace Hexhold.Bosses;

/// <summary>The kinds of boss.</summary>
public enum BossType
{
    Mammoth,
    Giant,
    Knight,
    IceMage,
}
