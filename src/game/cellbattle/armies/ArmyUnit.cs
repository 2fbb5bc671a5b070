namespace Hexhold.CellBattle;

/// <summary>A troop: soldiers of one kind, of whom only the last can be wounded.</summary>
public sealed class ArmyUnit : ISaveCallbacks
{
    public ArmyUnitData data = new();

    [NotSaved]
    public ArmyUnitBase unitBase = null!;

    [NotSaved]
    public ArmyUnitLevel? unitLevel;
    public int healthLastUnit;

    /// <summary>The planning share: a weight among the fighting kinds, or the built fraction of a fixture's Max.</summary>
    public float value;

    /// <summary>0 at home, and from 1 on the field.</summary>
    public int indexPos;
    public Vector3 position;

    public ArmyUnit(ArmyUnitData unitData) => Init(unitData.Copy());

    public ArmyUnit(ArmyUnitType unitType, float value)
        : this(unitType, 1, value) { }

    public ArmyUnit(ArmyUnitType unitType, int level, float value) => Init(unitType, level, value);

    public int amount
    {
        get => data.amount;
        set => data.amount = Math.Max(value, 0);
    }

    public int ID
    {
        get => data.ID;
        set => data.ID = value;
    }

    public int healthAll => healthLastUnit + GetParamValue(ParamType.Health) * (amount - 1);

    /// <summary>Such as "7", or "7/20" for a kind of which an army holds only so many.</summary>
    public string AmountText =>
        GetBaseParamValue(ParamType.Max) is >= 1 and var most ? $"{amount}/{most}" : $"{amount}";

    public void Init(ArmyUnitType unitType, int level, float value)
    {
        Init(new ArmyUnitData { unitType = unitType, level = level });
        this.value = value;
    }

    /// <summary>The copy's last soldier is unhurt.</summary>
    public ArmyUnit Copy() => new(data) { value = value, indexPos = indexPos };

    public ItemParam? GetLevelParam(ParamType paramType) => unitLevel?.GetParam(paramType);

    public ItemParam? GetBaseParam(ParamType paramType) => ArmyUnitLevel.FindDefined(unitBase.listParams, paramType);

    public ItemParam? GetParam(ParamType paramType) => GetLevelParam(paramType) ?? GetBaseParam(paramType);

    public int GetParamValue(ParamType paramType) => ArmyUnitLevel.Truncated(GetParam(paramType));

    public int GetLevelParamValue(ParamType paramType) => ArmyUnitLevel.Truncated(GetLevelParam(paramType));

    public int GetBaseParamValue(ParamType paramType) => ArmyUnitLevel.Truncated(GetBaseParam(paramType));

    /// <summary>A percentage reads as a fraction.</summary>
    public float GetLevelParamValueFloat(ParamType paramType) =>
        GetLevelParam(paramType) is { } param ? param.valueFloat / (param.isPercent ? 100f : 1f) : 0f;

    void ISaveCallbacks.OnBeforeSave() { }

    void ISaveCallbacks.OnAfterLoad() => FindDefinition();

    private void Init(ArmyUnitData record)
    {
        data = record;
        FindDefinition();
        healthLastUnit = GetLevelParamValue(ParamType.Health);
    }

    private void FindDefinition()
    {
        unitBase = DataManager.DataSettings.cellBattle.GetUnitBase(data.unitType);
        unitLevel = unitBase.GetUnitLevel(data.level);
    }
}
