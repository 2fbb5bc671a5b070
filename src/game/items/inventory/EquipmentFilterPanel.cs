using static Hexhold.Items.HeroEquipmentType;

namespace Hexhold.Items;

/// <summary>A list of equipment under two rows of tabs: all, armour or weapons, and within those a kind.</summary>
public abstract class EquipmentFilterPanel : Component
{
    /// <summary>The subgroup with which the first group opens.</summary>
    public const int EveryKind = 0;

    private const int All = 1;
    private const int Armour = 2;
    private const int Weapons = 3;
    private const int FirstWeaponSubgroup = 6;

    /// <summary>By subgroup.</summary>
    private static readonly (string Icon, HeroEquipmentType[] Kinds)[] Subgroups =
    [
        ("icons/forge", Enum.GetValues<HeroEquipmentType>()),
        ("icons/item_32", [Helmet, Diadem]),
        ("icons/item_42", [Armor, Cloak, Mantle]),
        ("icons/item_52", [Boots]),
        ("icons/item_62", [Amulet]),
        ("icons/item_22", [Shield, Quiver]),
        ("icons/item_12", [OneHandedSword, OneHandedAxe, OneHandedMace]),
        ("icons/item_72", [Bow]),
        ("icons/item_132", [Staff]),
    ];

    private readonly List<Toggle> _subgroupTabs = [];
    private Toggle[] _groupTabs = [];
    private int _indexGroup;
    private int _indexSubgroup = -1;

    public void SetGroup(int index)
    {
        if (index == _indexGroup)
            return;
        _indexGroup = index;
        Log.Info($"SetGroup {index}");
        ShowGroupType();
    }

    public void SetSubgroup(int index)
    {
        if (index == _indexSubgroup)
            return;
        _indexSubgroup = index;
        Log.Info($"---SetSubgroup {index}");
        _subgroupTabs.ElementAtOrDefault(index)?.IsOn = true;
        UpdateList();
    }

    public void ShowGroupType()
    {
        _groupTabs.ElementAtOrDefault(_indexGroup - 1)?.IsOn = true;
        foreach (var (i, tab) in _subgroupTabs.Index())
            tab.Object.SetActive(
                _indexGroup == All || (i != EveryKind && _indexGroup == (i < FirstWeaponSubgroup ? Armour : Weapons))
            );
        SetSubgroup(
            _indexGroup switch
            {
                All => EveryKind,
                Weapons => FirstWeaponSubgroup,
                _ => 1,
            }
        );
    }

    public bool CheckSubgroupType(ItemBase itemBase) =>
        itemBase.templateSetting is [var look, ..]
        && Subgroups.ElementAtOrDefault(_indexSubgroup).Kinds?.Contains(look.equipmentType) == true;

    public abstract void UpdateList();

    /// <summary>Adds the tabs along the top, and under them the inset that the list goes into.</summary>
    private protected RectObject AddFilter(RectObject parent, float width, float height)
    {
        var groups = parent.AddRect("Groups").Sized(width - 40, 60).Anchor(Align.Top);
        _groupTabs = groups.AddTabs(
            ["Equipment.All", "Equipment.Armour", "Equipment.Weapons"],
            220,
            index => SetGroup(index + 1)
        );
        var inset = parent.AddPanel("Inset", "ui/inset", width, height - 56).Anchor(Align.Bottom);
        var kinds = inset.AddRow("Kinds", 6, 84).Anchor(Align.Top).At(0, -18);
        var choice = kinds.Add<ToggleGroup>();
        foreach (var (i, subgroup) in Subgroups.Index())
        {
            var tab = kinds
                .AddRect($"Kind{i}")
                .Sized(80, 84)
                .AddToggleLook("ui/button_small_blue", "ui/button_small_brown", isOn: false)
                .Toggle;
            tab.Rect.AddIcon("Icon", subgroup.Icon, 62).At(0, 3);
            tab.Group = choice;
            tab.Changed += isOn => SetSubgroup(isOn ? i : _indexSubgroup);
            _subgroupTabs.Add(tab);
        }
        return inset;
    }
}
