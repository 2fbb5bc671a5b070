/*
 * Shows one line of advice, chosen afresh in each Update from the state of the world map. Choose
 * returns a text key or null, and null hides the plate. The component switches itself off once the
 * realm has enough lands.
 */
namespace Hexhold.WorldMap;

/// <summary>A line at the foot of the map that tells a new realm what it needs next, until it has won a few lands.</summary>
public sealed class RealmAdvice : Component
{
    /// <summary>The Town and the ring round it.</summary>
    private const int HomeLands = 7;

    private const int SeasonedLands = 11;
    private const int FirstSquadSize = 10;

    private Label _label = null!;
    private UIHeroButtonController _heroButton = null!;

    public static SceneObject AddTo(RectObject bar, UIHeroButtonController heroButton)
    {
        var root = bar.AddRect("Advice").Sized(0, 0).Anchor(Align.Bottom).At(-190, 62);
        var label = root.AddCallout("Plate", "", 1000, 56);
        // The label sits inside the plate, so its parent is switched to show or hide the whole
        // callout.
        label.Object.Parent!.SetActive(false);
        return root.Add(new RealmAdvice { _label = label, _heroButton = heroButton }).Object;
    }

    protected override void Update()
    {
        // The hero's drawer opens over the same place.
        var key = _heroButton.IsOpen ? null : Choose();
        _label.Object.Parent!.SetActive(key != null);
        // Until the world is initialised the land count can't be relied on, so updates go on. At
        // 11 lands Choose has already returned null and the plate is hidden before updates stop.
        Enabled = WorldStatic.instance is not { isInitialized: true } || WorldStatic.LiberatedHexsCount < SeasonedLands;
        if (key != null && key != _label.Key)
            _label.Key = key;
    }

    /// <summary>
    /// The first matching need wins, so the order is the priority. With a sawmill, no deliveries
    /// waiting and no need of recruits, 7 lands give the advice to conquer, while 8 to 10 give the
    /// advice to collect if a building overflows, or none.
    /// </summary>
    private static string? Choose()
    {
        var lands = WorldStatic.LiberatedHexsCount;
        if (WorldStatic.GetHexMap(MapLayers.World)?.hexs is not { } hexes || lands >= SeasonedLands)
            return null;
        if (PopupManager.IsPopupOpen<HUDHexConstruction>())
            return null;
        if (hexes.Exists(static hex => hex.WaitsForDelivery))
            return "Map.Advice.Supply";
        if (!hexes.Exists(static hex => hex.buildType == BuildType.Sawmill))
            return "Map.Advice.Build";
        if (NeedsRecruits())
            return "Map.Advice.Army";
        if (lands <= HomeLands)
            return "Map.Advice.Conquer";
        return hexes.Exists(static hex => hex.buildStatus == BuildStatus.Overflow) ? "Map.Advice.Collect" : null;
    }

    /// <summary>
    /// True when the current hero has no units left and a single entry in the fort holds at least
    /// 10. Entries aren't added up: two of 9 are not enough.
    /// </summary>
    private static bool NeedsRecruits()
    {
        if (User.CurrentHero.OrNull() is not { } squad || squad.units.Exists(static unit => unit.amount > 0))
            return false;
        foreach (var recruits in WorldStatic.GetGlobalFort())
        {
            if (recruits.amount >= FirstSquadSize)
                return true;
        }
        return false;
    }
}
