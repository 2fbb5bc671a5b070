namespace Hexhold.BattleCore;

/// <summary>What haunts the field of a boss hex.</summary>
public enum FieldCreature
{
    Giant,
    Mammoth,
    Cemetery,
    Bear,
    Knight,
    IceMage,
}
