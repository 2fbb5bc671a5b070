/*
 * Shows a town building's level on a badge coloured by tier, and holds the produce and upgrade
 * timers. SetData binds the building, draws it and then runs callInited. Three building events
 * repeat the drawing through BuildInfoUpdate, while TownOverlay keeps the overlay over its
 * building.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a town building: its level on the colour of its tier, and timers for its owner to start.</summary>
public sealed class UIBuildingOver : TownOverlay
{
    private const int LevelsInTier = 5;
    /// <summary>
    /// In order of tier: levels 1 to 5 use the first badge, 6 to 10 the second and 11 to 15 the
    /// third.
    /// </summary>
    private static readonly string[] TierBadges = ["ui/round_brown", "ui/round_blue", "ui/round_yellow"];

    public static readonly Template<UIBuildingOver> Template = new(Build);

    /// <summary>Runs when the overlay is given its building.</summary>
    public Action? callInited;

    private Label _labelLevel = null!;
    private SceneObject[] _tierColors = [];

    public UIBuildingProduceTimer timerProduce { get; private set; } = null!;
    public UIBuildingUpgradeTimer timerUpgrade { get; private set; } = null!;

    public void SetData(BuildTown buildTown)
    {
        this.buildTown = buildTown;
        BuildInfoUpdate();
        // Runs last, so the callback finds the level drawn and both timers hidden, and can start
        // the ones it wants.
        callInited?.Invoke();
    }

    public void BuildInfoUpdate()
    {
        if (buildTown.OrNull()?.Data is { } data)
            ShowLevel(data.level);
        // Redraws caused by events hide the timers as well, even without a building, so the owner
        // has to feed a running one again.
        timerProduce.Object.SetActive(false);
        timerUpgrade.Object.SetActive(false);
    }

    /// <summary>A forge job is shown by <see cref="timerProduce"/>, which its owner feeds.</summary>
    public void CraftChanged() { }

    internal void ShowLevel(int level)
    {
        _labelLevel.Text = Numerals.Of(level);
        // Level 7 gives (7 - 1) / 5 = 1, the second badge. Level 0 gives 0 by integer division, so
        // it shares the first.
        foreach (var (tier, badge) in _tierColors.Index())
            badge.SetActive(tier == (level - 1) / LevelsInTier);
    }

    private protected override Vector2 PlaceOver(BuildTown building, RectObject parent) =>
        building.GetAnchoredPositionForHUD(parent, building.Object);

    protected override void OnCreate()
    {
        BuildingEvents.TownBuildUpgrade.Subscribe(BuildInfoUpdate);
        BuildingEvents.TownBuildUpgraded.Subscribe(BuildInfoUpdate);
        BuildingEvents.BuildingProduceChanged.Subscribe(BuildInfoUpdate);
    }

    private static UIBuildingOver Build()
    {
        var (overlay, content) = BuildOverlay<UIBuildingOver>();
        var badge = content.AddRect("Badge").At(-84, 30);
        // The badges are stacked in one place and the level is added after them, so one label
        // serves every tier.
        overlay._tierColors = [.. TierBadges.Select((sprite, tier) => badge.AddPanel($"Tier{tier}", sprite, 60, 60))];
        overlay._labelLevel = badge.AddValue("Level", "", TextStyle.Light, 50).At(0, 2);
        overlay.timerProduce = UIBuildingProduceTimer.AddTo(content).At(0, 120);
        overlay.timerUpgrade = UIBuildingUpgradeTimer.AddTo(content).At(40, 30);
        return overlay;
    }
}
