namespace Hexhold.WorldScreens;

/// <summary>Asks before a building is pulled down or a project called off, and shows what comes back.</summary>
public sealed partial class PopupBuildDestroyConfirmation : PopupBase
{
    private RectObject _rootRes = null!;
    private Label _labelMessage = null!;
    private Label _labelWarning = null!;
    private SceneObject _labelNothing = null!;
    private Hex _hex = null!;
    private bool _isProject;

    /// <summary>Once a project's work has begun, a yes to calling it off would pull the whole building down.</summary>
    private bool StillApplies => _hex.IsAlive() && (_hex.buildStatus == BuildStatus.Project) == _isProject;

    public void Init(Hex hex)
    {
        _hex = hex;
        _isProject = hex.buildStatus == BuildStatus.Project;
        var lines = Texts.Get(_isProject ? "Popup.200" : "Popup.24").Split('\n');
        _labelMessage.Text = lines[0];
        _labelWarning.Text = lines[1];

        var returned = _isProject
            ? hex.storeContainer.store
            : DataManager.GetItemsAfterDestroyBuild(hex.buildMap!.buildData.buildLevel);
        UIPopupResource.Template.Refill(_rootRes, returned, (view, item) => view.Init(item));
        _labelNothing.SetActive(returned.Count == 0);
    }

    public void DestroyClick()
    {
        PopupManager.ClosePopups<PopupHex>();
        PopupManager.ClosePopups<HUDHex>();
        if (StillApplies)
            BuildingEvents.BuildDestroy.Send(_hex);
        Close();
    }

    public void CancelButtonClick() => Close();

    protected override void LateUpdate()
    {
        if (!StillApplies)
            Close();
    }
}
