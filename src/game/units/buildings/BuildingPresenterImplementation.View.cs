/*
 * Handles what the player sees of the building: the selection image, the picture of its level, the
 * HUD and the goal indicator. SetOwner redraws the picture through UpdateBuildingOverlay,
 * InitVariables makes the HUD, and Init ties the goal indicator's handlers to battle events. Focus
 * and UnFocus publish matching BuildInfoMessages that differ in their first argument.
 */
namespace Hexhold.Units;

public sealed partial class BuildingPresenterImplementation
{
    internal BattleGraphicsRepository _battleGraphicsRepository = null!;
    internal SceneObject _buildingViewRoot = null!;
    internal SceneObject? _hudPivot;
    internal SceneObject _healthbarPivot = null!;
    internal BuildingSelectionImage selectionImage = null!;
    internal Action? _onBuildingFocus;
    internal Action? _onBuildingUnfocus;
    internal Action? _onBuildingClick;
    internal Action? _onBuildingViewChanged;
    internal AudioClip[] selectSounds = [];
    internal GoalIndicatorController _goalIndicatorController = null!;
    internal bool _isGoal;

    private BuildingBattleHUD? _hud;
    private SceneObject? templateBuild;

    public SceneObject buildingViewRoot => _buildingViewRoot;

    public void Focus()
    {
        selectionImage.Focus();
        _onBuildingFocus?.Invoke();
        MessageBroker.Publish(new BuildInfoMessage(true, _model, buildingBehaviour));
        SoundManager.PlayRandomSound(SoundTypes.UI, selectSounds);
    }

    /// <summary>
    /// BuildingFactory also calls this on a view that it replaces, whether or not the view has the
    /// focus.
    /// </summary>
    public void UnFocus()
    {
        selectionImage.Unfocus();
        _onBuildingUnfocus?.Invoke();
        MessageBroker.Publish(new BuildInfoMessage(false, _model, buildingBehaviour));
    }

    public void OnClick()
    {
        // While the building is hidden from the human player, neither the click event nor the HUD
        // reacts.
        if (token.visibilityForHuman == FogOfWarGrid.Visibility.Hidden)
            return;
        _onBuildingClick?.Invoke();
        _hud?.OnBuildingClicked();
    }

    /// <summary>Marks the building as one that the battle's start points out.</summary>
    public void SetGoal() => _isGoal = true;

    /// <summary>Shows the picture of the building's level in a side's colours.</summary>
    public void UpdateBuildingOverlay(Player setPlayer)
    {
        // A ruin is looked up at level 1 whatever the settings say. For other types SetOwner has
        // to store the new owner's level in settings first.
        var level = DataManager.GetBuildingLevel(
            _buildingType,
            _buildingType == BuildType.Ruin ? 1 : settings.initLevel
        );
        if (level is null)
        {
            LogMissingView("BuildLevel object not found");
            // Leaves the earlier picture standing and raises no view change.
            return;
        }

        templateBuild?.DestroyNow();
        templateBuild = level.battleTemplate?.InstantiateObject(_buildingViewRoot);
        if (templateBuild is null)
        {
            LogMissingView("Prefab is null in BuildLevel object");
        }
        else
        {
            var sorter = Object.Require<YSorter>();
            // The sorter may still hold sprites of the destroyed picture, so it gets the new list
            // before it sorts.
            sorter.sortedSprites = [.. templateBuild.GetAllInChildren<SortingOrderAdapter>()];
            sorter.ClearPosition();
            sorter.Sort();
            // Player1 and None keep the roof as the template has it; other sides get their own
            // sprite if the level has one.
            if (setPlayer is not (Player.Player1 or Player.None) && level.GetRoofSprite(setPlayer) is { } roofSprite)
            {
                // The roof must be the first child of the template's first child, and carry a
                // SpriteRenderer.
                var roof = templateBuild.Children[0].Children[0].Require<SpriteRenderer>();
                roof.Sprite = roofSprite;
                roof.Enabled = true;
            }
        }
        _onBuildingViewChanged?.Invoke();
    }

    private void LogMissingView(string reason) =>
        Log.Error($"{reason} for {_buildingType} level={settings.initLevel}, building prefab can't be instantiated");

    private void CreateHUDIfNeeded()
    {
        // Made once for each view and kept through its pooled uses; a view without a pivot has no
        // HUD.
        if (_hud is null && _hudPivot is not null)
            _hud = BuildingBattleHUD.Instantiate(
                _battleGraphicsRepository.buildingHUD.hudTemplate,
                _hudPivot,
                _healthbarPivot,
                _buildingType
            );
    }

    private void EnableGoalIndicator() =>
        _goalIndicatorController.Init(_battleGraphicsRepository, _controller, _isGoal);

    private void ShowGoalIndicator()
    {
        // Checked at each start of a drag, so a captured building follows its present owner.
        if (token.player_READONLY == Player.Player1)
            _goalIndicatorController.Show(Player.Player1);
    }

    private void HideGoalIndicator() => _goalIndicatorController.Hide();
}
