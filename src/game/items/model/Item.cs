using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Items;

/// <summary>An item the player can hold: a definition joined with saved state. <see cref="DataManager"/> makes them.</summary>
public sealed class Item
{
    public ItemBase baseObj;
    public ItemData data;

    /// <summary>The empty item: its definition and state are blank, and its base id is 0.</summary>
    public Item()
        : this(new ItemBase(), new ItemData()) { }

    public Item(ItemBase definition, int id)
        : this(definition, new ItemData { ID = id, baseID = definition.ID })
    {
        data.isNew = definition.info.group is ItemGroup.Equipment or ItemGroup.Avatars or ItemGroup.Frames;
        if (definition.info.group == ItemGroup.Abilities)
            data.SetRareness(RarenessType.Rare);
    }

    /// <summary>Wraps existing state, which the item then shares with its owner.</summary>
    public Item(ItemBase definition, ItemData data)
    {
        baseObj = definition;
        this.data = data;
    }

    public int baseID => baseObj.ID;
    public ItemInfo itemInfo => baseObj.info;
    public SlotType slot => itemInfo.slot;
    public int ID => data.ID;
    public RarenessType rarenessType => data.rarenessType;

    public int amount
    {
        get => data.GetAmount();
        set => data.SetAmount(value);
    }

    public bool isNew
    {
        get => data.isNew;
        set => data.isNew = value;
    }

    public static bool IsNullOrEmpty([NotNullWhen(false)] Item? item) => item is null || item.baseID == 0;

    /// <summary>The first parameter of a type, provided that the type has a definition.</summary>
    public ItemParam? GetParam(ParamType paramType)
    {
        foreach (var param in data.listParams)
            if (param.baseParam?.paramType == paramType)
                return param;
        return null;
    }

    public float GetParamValue(ParamType paramType) => GetParam(paramType)?.valueFloat ?? 0;

    public ItemParam AddParam(ParamType paramType) => data.AddParam(paramType, 0);

    public bool CheckBaseType(BaseItem selector) =>
        selector switch
        {
            BaseItem.Money or BaseItem.Energy or BaseItem.Crown or BaseItem.Exp or BaseItem.Score => baseID
                == (int)selector,
            BaseItem.AnyEquipment => baseID is < (int)ItemGroup.Materials or > (int)BaseItem.HeroObject,
            BaseItem.AnyMaterial => baseID is > (int)ItemGroup.Materials and < (int)ItemGroup.Abilities,
            BaseItem.AnyItem_AnyMaterial => baseID < (int)ItemGroup.Abilities,
            BaseItem.AnyAbility => baseID is > (int)ItemGroup.Abilities and < (int)ItemGroup.Progress,
            _ => false,
        };

    /// <summary>Restarts a run-out timer while the amount is below its maximum, and keeps it within its full length.</summary>
    public void CheckTimer()
    {
        if (GetParam(ParamType.Timer) is not { } timer || GetParam(ParamType.Time) is not { } time)
            return;
        var restarts = timer.value <= 0 && amount < GetParamValue(ParamType.Max);
        if (restarts || timer.value > time.value)
            timer.value = time.value;
    }

    public void CreateRandomParams() => CreateParams(RarenessOfRoll(Rng.Range(1, 101)));

    /// <summary>Replaces the parameters by a fresh roll for a rareness.</summary>
    public void CreateParams(RarenessType rareness)
    {
        if (rareness == RarenessType.None)
            return;
        data.listParams = baseObj.GetListParams(rareness, Rng.Range(1f, ItemBase.MaxRollFactor));
        data.SetRareness(rareness);
    }

    /// <summary>The rareness that a roll from 1 to 100 stands for.</summary>
    internal static RarenessType RarenessOfRoll(int roll) =>
        roll switch
        {
            < 53 => RarenessType.Normal,
            < 79 => RarenessType.Enchanted,
            < 93 => RarenessType.Rare,
            < 100 => RarenessType.Epic,
            _ => RarenessType.Legendary,
        };
}
