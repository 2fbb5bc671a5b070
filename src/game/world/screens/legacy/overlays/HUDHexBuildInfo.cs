/*
 * Draws the shared overlay above a building: round buttons, the goods that a project needs, and a
 * bar during construction. Build lays out the parts for a concrete subclass, Init hands them a
 * hex, and ChangeState shows or hides them by the building's status. Refresh redoes that layout
 * when the live status differs from the saved one, and moves the bar while construction runs. A
 * subclass supplies the window that the info button opens.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a building: its buttons, and what its construction needs or how far it has come.</summary>
public abstract class HUDHexBuildInfo : HexInfoOverlay
{
    /// <summary>The costliest level, one of the Town's, needs five kinds of goods.</summary>
    private const int OddSlots = 5,
        EvenSlots = 4;

    private SceneObject _garrisonButton = null!;
    private SceneObject _upgradeButton = null!;
    private RectObject _evenResources = null!;
    private RectObject _oddResources = null!;
    private UIProgressBar _progressBar = null!;
    /// <summary>
    /// The status that the layout was last drawn for.
    /// </summary>
    private BuildStatus _savedStatus;
    private Countdown _timeLeft;

    public void Init(Hex hex)
    {
        _hex = hex;
        ChangeState();
    }

    public void ChangeState()
    {
        if (_hex?.buildMap is not { } building)
            return;
        _savedStatus = building.status;
        var works = _savedStatus is BuildStatus.Idle or BuildStatus.Produce or BuildStatus.Overflow;
        // A level 1 building under construction has no garrison button; from level 2 on it keeps
        // the button while it is being built.
        _garrisonButton.SetActive(_savedStatus != BuildStatus.Building || building.level > 1);
        // At the top level GetBuildByLevel(level + 1) gives null, so the button hides even when
        // the building works.
        _upgradeButton.SetActive(works && building.buildData.buildBase.GetBuildByLevel(building.level + 1) is not null);
        _progressBar.Object.SetActive(_savedStatus == BuildStatus.Building);
        // Outside the Project status the empty list hides both rows.
        ShowResources(_savedStatus == BuildStatus.Project ? building.GetProjectResources() : [], _hex);
    }

    public void UpdateBar()
    {
        var building = _hex!.buildMap!;
        // The timer holds the time left: 30 out of 120 puts the bar at 0.75.
        _progressBar.value = 1 - Numerals.Share(building.timer, building.buildData.buildLevel.constructionTime);
        if (_timeLeft.Changed(building.timer))
            _progressBar.text = _timeLeft.Hours;
    }

    public void OpenInfo()
    {
        // The hex is still read after Close, so closing must leave it set.
        Close();
        OpenSheet().Init(_hex!, false);
    }

    /// <summary>Recruits are collected, and upgrades ordered, in the building's own window.</summary>
    public void CollectArmy() { }

    /// <inheritdoc cref="CollectArmy"/>
    public void OpenUpgrade() { }

    private protected static T Build<T>()
        where T : HUDHexBuildInfo, new()
    {
        var (hud, root) = BuildOverlay<T>();
        var buttons = root.AddRow("Buttons", 44, 96).At(0, -110);
        buttons.AddRoundButton("Info", "icons/info", hud.OpenInfo, 96, UIColor.Blue, "Map.Info");
        hud._garrisonButton = buttons
            .AddRoundButton("Garrison", "icons/army", hud.CollectArmy, 96, UIColor.Green, "Map.Hero.Army")
            .Object;
        hud._upgradeButton = buttons
            .AddRoundButton("Upgrade", "icons/arrow_upgrade", hud.OpenUpgrade, 96, UIColor.Yellow, "Map.Upgrade")
            .Object;
        hud._evenResources = AddSlots(root, "Even", EvenSlots);
        hud._oddResources = AddSlots(root, "Odd", OddSlots);
        hud._progressBar = root.AddColorBar("Timer", UIColor.Green, 216, 44).At(0, 110);
        return hud;
    }

    private protected abstract PopupHex OpenSheet();

    private protected override bool IsNeeded(Hex hex) => hex.buildMap is not null;

    private protected override void Refresh(Hex hex)
    {
        // This runs first because it renews the saved status, so the bar is already right in the
        // pass where construction begins.
        if (hex.buildStatus != _savedStatus)
            ChangeState();
        if (_savedStatus == BuildStatus.Building)
            UpdateBar();
    }

    private static RectObject AddSlots(RectObject root, string name, int count)
    {
        var row = root.AddRow(name, 10, 96).At(0, 140);
        for (var i = 0; i < count; i++)
            UIFortInfoResource.AddTo(row);
        return row;
    }

    private void ShowResources(List<Item> resources, Hex hex)
    {
        // Three goods use three of the odd row's five slots, and four fill the even row. An empty
        // list counts as even.
        var row = int.IsOddInteger(resources.Count) ? _oddResources : _evenResources;
        _oddResources.SetActive(row == _oddResources);
        _evenResources.SetActive(row == _evenResources && resources.Count > 0);
        // Slots switched off by an earlier call must be found too, or they could not be filled
        // again.
        var slots = row.GetAllInChildren<UIFortInfoResource>(includeInactive: true);
        foreach (var slot in slots)
            slot.Object.SetActive(false);
        foreach (var (i, resource) in resources.Index())
            slots[i].Init(resource, hex);
    }
}
