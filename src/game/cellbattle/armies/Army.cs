namespace Hexhold.CellBattle;

/// <summary>One side of a cell battle: its troops in reserve, and the plan by which they are raised.</summary>
public sealed class Army : ISaveCallbacks
{
    private const float UsualShare = 0.5f;

    public bool inBattle;
    public int side;

    /// <summary>The fighting soldiers at full strength: the scale of troop sizes and of the army's bar.</summary>
    public int maxUnits;
    public float influence;

    /// <summary>The planned number of fighting soldiers.</summary>
    public int startBattleUnits;
    public List<ArmyUnit> listUnits = [];

    /// <summary>The fighting ones of <see cref="listUnits"/>: the same objects.</summary>
    public List<ArmyUnit> listBattleUnits = [];

    public Army() { }

    /// <summary>Takes the records of its own side.</summary>
    public Army(int side, List<ArmyUnitData> list)
    {
        this.side = side;
        listUnits = [.. list.Where(record => record.armySide == side).Select(record => new ArmyUnit(record))];
        LinkBattleUnits();
        maxUnits = amountBattleUnits;
    }

    public int amountBattleUnits => listBattleUnits.Sum(unit => unit.amount);

    /// <summary>Gives the army an empty troop of every kind.</summary>
    public void Create()
    {
        listUnits =
        [
            .. ArmyKinds.All.Select(kind => new ArmyUnit(kind, kind.IsFighting() ? UsualShare : 0f)
            {
                data = { armySide = side },
            }),
        ];
        LinkBattleUnits();
    }

    public Army Copy() => Lib.JsonToObject<Army>(Lib.ObjectToJson(this))!;

    public ArmyUnit? GetUnit(ArmyUnitType unitType) => listUnits.Find(unit => unit.unitBase.type == unitType);

    public void AddUnit(ArmyUnitType unitType, int amount) => GetUnit(unitType)?.amount += amount;

    public void SetInfluence(float value) => (influence, startBattleUnits) = (value, maxUnits);

    /// <summary>Turns the shares into soldiers and pieces.</summary>
    public void UpdateUnitAmounts()
    {
        DivideSoldiers();
        foreach (var kind in ArmyKinds.Fixtures)
        {
            if (GetUnit(kind) is { } fixture)
                fixture.amount = (int)(fixture.value * fixture.GetBaseParamValue(ParamType.Max) + 0.5f);
        }
    }

    /// <summary>What raising the army costs, with one item for each kind of goods.</summary>
    public List<Item> GetOutlay()
    {
        var outlay = new List<Item>();
        foreach (var unit in listUnits)
        foreach (var resource in unit.unitLevel?.constructionResources ?? [])
        {
            var cost = resource.amount * unit.amount;
            if (outlay.WithBaseID(resource.baseID) is { } listed)
                listed.amount += cost;
            else
                outlay.Add(DataManager.CreateItem(resource.baseID, cost)!);
        }
        return outlay;
    }

    void ISaveCallbacks.OnBeforeSave() { }

    // The text form holds each fighting troop twice.
    void ISaveCallbacks.OnAfterLoad() => LinkBattleUnits();

    private void LinkBattleUnits() => listBattleUnits = listUnits.FindAll(unit => unit.data.unitType.IsFighting());

    private void DivideSoldiers()
    {
        var shares = 0f;
        foreach (var unit in listBattleUnits)
            shares += unit.value;
        foreach (var unit in listBattleUnits)
            unit.amount =
                shares > 0 ? (int)(unit.value * startBattleUnits / shares) : startBattleUnits / listBattleUnits.Count;
        if (listBattleUnits is [.., var last])
            last.amount += startBattleUnits - amountBattleUnits;
    }
}
