/*
 * Joins the saved UnitData of a group to its definition and level record, which SetData looks up
 * through DataManager. Both constructors go through SetData, and replacing data without it would
 * leave unitBase and unitLevel describing the old record. When the lookup finds no level, reading
 * level throws, while parameter queries go on with whatever was found.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.WorldMap;

/// <summary>A group of warriors of one kind and level that marches with a squad.</summary>
public sealed class Unit
{
    private const int NominalPower = 124;

    public UnitBase? unitBase;
    public UnitLevel? unitLevel;
    public UnitData data;

    public Unit(int unitID, int level, int amount) => SetData(new UnitData(unitID, level, amount));

    public Unit(WarriorType warriorType, int level, int amount)
        : this(DataManager.GetUnitID(warriorType), level, amount) { }

    public int ID => data.ID;
    public int baseID => data.baseID;
    public int level => unitLevel?.level ?? throw new GameDesignException($"Unit {baseID} has no level {data.level}");

    public int amount
    {
        get => data.amount;
        set => data.amount = value;
    }

    [MemberNotNull(nameof(data))]
    public void SetData(UnitData unitData)
    {
        // The record is kept by reference, so setting amount writes into the caller's object.
        data = unitData;
        unitBase = DataManager.GetUnitBase(data.baseID);
        unitLevel = unitBase?.GetUnitLevel(data.level);
    }

    /// <summary>The definition's parameters with those of the level applied.</summary>
    public Dictionary<ParamType, ItemParam> GetHeroParams()
    {
        // The definition goes in first because the level's parameters are applied on top of it.
        var total = ItemParams.CopyByType(unitBase?.listParams ?? []);
        foreach (var param in unitLevel?.listParams ?? [])
            ItemParams.Apply(total, param);
        return total;
    }

    public ItemParam? GetUnitParam(ParamType paramType) => GetHeroParams().GetValueOrDefault(paramType);

    public float GetUnitParamValue(ParamType paramType) => GetUnitParam(paramType)?.EffectiveValue ?? 0;

    public int GetPower() => NominalPower;
}
