namespace Hexhold.WorldScreens;

/// <summary>A town building under construction, with its timer and the ways to hurry it.</summary>
public sealed partial class PopupTownBuilding : PopupTownSheet
{
    private SpeedUpPanel _speedUp = null!;

    public PopupTownBuilding Init(Hex hex)
    {
        OpenInTown(hex);
        _panelTitle.InitForConstruction(Built.level);
        _speedUp.Init(hex, countsDays: true);
        return this;
    }

    protected override void LateUpdate()
    {
        if (_hex.OrNull()?.buildStatus != BuildStatus.Building)
            Close();
    }
}
