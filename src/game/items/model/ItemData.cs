namespace Hexhold.Items;

/// <summary>The saved state of one item. Its amount is kept masked, so that a memory search cannot find it.</summary>
public sealed class ItemData
{
    private const int MaskLimit = 2000;

    public int ID;
    public int baseID;

    /// <summary>A plain copy of the amount; once the masked pair exists, every read rewrites it.</summary>
    public int amount;
    public int amountValue;

    /// <summary>0 until the masked pair has been made.</summary>
    public int amountOffset;
    public bool isNew;
    public List<ItemParam> listParams = [];

    public ItemData() { }

    /// <summary>A copy with a list of its own that still shares the source's parameter objects.</summary>
    public ItemData(ItemData source)
    {
        ID = source.ID;
        baseID = source.baseID;
        amount = source.amount;
        amountValue = source.amountValue;
        amountOffset = source.amountOffset;
        listParams = [.. source.listParams];
    }

    public ItemData(ItemProgressData record)
    {
        ID = record.ID;
        baseID = record.baseID;
        amount = record.amount;
        for (var i = 0; i < record.paramType.Count; i++)
            listParams.Add(new ItemParam(record.paramType[i], record.paramValue[i], record.paramIsPercent[i]));
    }

    public RarenessType rarenessType
    {
        get => GetRareness();
        set => SetRareness(value);
    }

    public int GetAmount()
    {
        if (amountOffset == 0)
            SetAmount(amount);
        return amount = amountValue - amountOffset;
    }

    public void SetAmount(int value)
    {
        amount = value;
        amountOffset = Rng.Range(1, MaskLimit);
        amountValue = amountOffset + value;
    }

    public RarenessType GetRareness() => (RarenessType)(int)listParams.ValueOf(ParamType.Rareness);

    public void SetRareness(RarenessType rareness)
    {
        if (GetParam(ParamType.Rareness) is { } param)
            param.value = (int)rareness;
        else if (rareness != RarenessType.None)
            AddParam(ParamType.Rareness, (int)rareness);
    }

    public ItemParam AddParam(ParamType paramType, float value)
    {
        var param = new ItemParam(paramType, value);
        listParams.Add(param);
        return param;
    }

    public ItemParam? GetParam(ParamType paramType) => listParams.OfType(paramType);

    public List<ItemParam> CloneListParams() => listParams.ConvertAll(param => new ItemParam(param));

    public override string ToString() => $"{nameof(ItemData)}(ID={ID}, baseID={baseID})";
}
