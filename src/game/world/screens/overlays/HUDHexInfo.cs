namespace Hexhold.WorldScreens;

/// <summary>The info, build and upgrade buttons under a selected own hex.</summary>
public sealed partial class HUDHexInfo : HUDHex
{
    private SceneObject _buttonBuilding = null!;
    private SceneObject _buttonUpgrade = null!;
    private Label _labelName = null!;
    private RectObject _menu = null!;

    public override void Init(Hex hex)
    {
        _hex = hex;

        // In front, or the bubble of a nearer hex could cover a button.
        Object.SetAsLastSibling();
        UpdateButtons();
    }

    public void UpdateButtons()
    {
        if (!_hex.IsAlive())
            return;
        _labelName.Text = _hex.buildMap?.buildData.buildBase.name ?? _hex.hexBase.name;
        _buttonBuilding.SetActive(_hex.buildMap == null && _hex.IsBelongToHuman());
        _buttonUpgrade.SetActive(_hex.CanBeUpgraded);
    }

    public void ShowInfo()
    {
        PopupManager.ShowPopup<PopupHex>().Init(_hex!, false);
        Close();
    }

    public void Building()
    {
        if (!HexRules.RequireCleared(_hex!))
            return;
        var isTutorialSite = Tutor.isTutorActive && TutorGameAgent.IsAllowedOneClickableHex(_hex!.position);
        var tab = isTutorialSite ? BuildingGroup.Management : BuildingGroup.Economics;
        PopupManager.ShowPopup<PopupBuildingList>().Init(_hex, (int)tab);
    }

    public void Upgrade()
    {
        if (HexRules.RequireBuilder())
            PopupManager.ShowPopup<PopupBuildUpgrade>().Init(_hex!, false);
    }

    /// <summary>
    /// Under the hex the menu would hang over the Town, from which goods are dragged, over the advice to do so, or over the
    /// edge of the screen: then it steps aside.
    /// </summary>
    private protected override void Refresh(Hex hex)
    {
        var scale = Object.LocalScale.X;
        var centre = Rect.ScreenRect.Center;
        if (!LiesBehindTown(hex) && !hex.WaitsForDelivery && centre.Y > MenuDepth * scale)
        {
            _menu.At(0, MenuBelow);
            return;
        }
        var isRight = hex.Position.X > MapHexBasis.GetPosition(MapLayers.Home).X;
        var room = isRight ? Screen.Width - centre.X : centre.X;
        if (room < MenuReach * scale)
            isRight = !isRight;
        _menu.At(isRight ? MenuBeside.X : -MenuBeside.X, MenuBeside.Y);
    }

    protected internal override bool Escape()
    {
        HexEvents.HexUnselect.Send();
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BuildingEvents.BuildStatusChanged.Subscribe(UpdateButtons);
    }
}
