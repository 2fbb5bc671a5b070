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

        // Goods are dragged from the Town, so the menu steps aside rather than hang over it.
        float side = hex.Position.X > MapHexBasis.GetPosition(MapLayers.Home).X ? 1 : -1;
        _menu.AnchoredPosition = LiesBehindTown(hex) ? MenuBeside.WithX(MenuBeside.X * side) : new(0, MenuBelow);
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

    protected internal override bool Escape()
    {
        EventDispatcher.SendEvent(EventName.HexUnselect);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        EventDispatcher.Subscribe(EventName.BuildStatusChanged, UpdateButtons);
    }
}
