/*
 * Shows the buildings of one group as cards, sorted by the number of liberated hexes that each
 * needs. Init sets the hex and turns on a tab; ShowListBuilds then picks the group's definitions,
 * and UpdateListBuilds draws them. The last two also answer BuildingEvents, which is how
 * ShowAllBuilds and a card's unlock bring about a redraw.
 */
namespace Hexhold.WorldScreens;

/// <summary>The buildings that can be placed, in the order in which conquest unlocks them.</summary>
public sealed partial class PopupBuildingList : PopupBase
{
    /// <summary>Definitions up to this id are the town's buildings and the Town itself.</summary>
    private const int LastUnlistedID = 100;

    /// <summary>A building more hexes away than this stays a mystery.</summary>
    private const int PreviewHexes = 10;

    /// <summary>
    /// Init picks tabs by position in this array, so Management has to stay first.
    /// </summary>
    private static readonly BuildingGroup[] Groups = [BuildingGroup.Management, BuildingGroup.Economics];

    private RectObject _rootToggles = null!;
    private RectObject _rootBuilds = null!;
    private SceneObject _buttonShowAll = null!;
    private SceneObject _labelNothing = null!;
    private BuildingGroup _buildingGroup;
    private Hex? _hex;
    private List<BuildBase> _list = [];

    public static int SortBuildsByUnlock(BuildBase first, BuildBase second) =>
        Threshold(first).CompareTo(Threshold(second));

    public static bool HasBuildingToUnlock(BuildingGroup group) =>
        DataManager.GetBuildBase(group).Exists(AwaitsUnlocking);

    public static bool HasBuildingToUnlock() => Array.Exists(Groups, HasBuildingToUnlock);

    public void Init(Hex? hex, int setTab)
    {
        _hex = hex;
        var tabs = UITab.Template.Refill(_rootToggles, Groups, (tab, group) => tab.SetData(group));
        // Any value other than Management opens the second tab, Economics.
        tabs[setTab == (int)BuildingGroup.Management ? 0 : 1].SetOn();
    }

    public void ShowListBuilds(BuildingGroup group)
    {
        _buildingGroup = group;
        // With a hex, only the buildings its definition allows are listed; without one, the whole
        // group.
        _list =
            _hex?.hexBase.builds.FindAll(build => build.group == _buildingGroup)
            ?? DataManager.GetBuildBase(_buildingGroup);
        // Id 100 is dropped and 101 stays.
        _list.RemoveAll(build => build.ID <= LastUnlistedID);
        _buttonShowAll.SetActive(_hex != null);
        _labelNothing.SetActive(_list.Count == 0);
        UpdateListBuilds();
        RewindList();
    }

    /// <summary>
    /// Draws the cards anew from _list without choosing the group again. With 20 hexes liberated, a
    /// locked building that needs 30 gets a named card and one that needs 31 stays unknown. The
    /// unlocked test comes first, so an unlocked building shows its cost whatever its threshold.
    /// Equal thresholds keep their order in the list, because the sort is stable.
    /// </summary>
    public void UpdateListBuilds()
    {
        var liberated = WorldStatic.LiberatedHexsCount;
        Lib.RemoveObjects(_rootBuilds);
        foreach (var build in _list.Order(Comparer<BuildBase>.Create(SortBuildsByUnlock)))
        {
            if (GameManager.User.BuildUnlockable(build.ID))
                UIBuildItem.Unlocked.Instantiate(_rootBuilds).SetData(build, 0, 0);
            else if (Threshold(build) <= liberated + PreviewHexes)
                UIBuildItem.Locked.Instantiate(_rootBuilds).SetData(build, liberated, (int)Threshold(build));
            else
                UIBuildItem.Unknown.Instantiate(_rootBuilds);
        }
    }

    public void ShowAllBuilds()
    {
        // Cleared before the event, because ShowListBuilds reads it both to choose the list and to
        // hide this button.
        _hex = null;
        BuildingEvents.ShowListBuilds.Send(_buildingGroup);
    }

    protected override void OnCreate()
    {
        BuildingEvents.ShowListBuilds.Subscribe(ShowListBuilds);
        BuildingEvents.UpdateListBuilds.Subscribe(UpdateListBuilds);
    }

    /// <summary>
    /// True when enough hexes are held but the player has not yet unlocked the building, which is
    /// when its locked card offers the unlock button. BuildUnlockable returning true counts here as
    /// already unlocked.
    /// </summary>
    private static bool AwaitsUnlocking(BuildBase build) =>
        build.ID > LastUnlistedID
        && !GameManager.User.BuildUnlockable(build.ID)
        && Threshold(build) <= WorldStatic.LiberatedHexsCount;

    private static float Threshold(BuildBase build) => build.GetParamValue(ParamType.Unlock);
}
