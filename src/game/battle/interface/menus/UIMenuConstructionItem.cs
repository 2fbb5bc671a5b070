/*
 * Offers one building type on a ruin and builds it when chosen. SetData decides between a priced
 * and a locked look, and StartBuilding pays and constructs. SetData must run before the item's
 * first LateUpdate, because Building reads through the factory.
 */
namespace Hexhold.BattleInterface;

/// <summary>One building on offer.</summary>
public sealed class UIMenuConstructionItem : RadialMenuItem
{
    private BuildingFactory _buildingFactory = null!;
    private BuildType _buildingType;

    protected override BuildingPresenterProxy? Building => _buildingFactory.buildingPresenter.parentProxy;

    public void SetData(BuildingFactory factory, BuildType type, float angle)
    {
        (_buildingFactory, _buildingType) = (factory, type);
        var army = _player.armyConfig;
        // The tests run in order, so stats are requested only for a type the army may construct;
        // missing stats or a level of 0 lock the item too.
        if (
            type != BuildType.None
            && army.constructibleBuildTypes.Contains(type)
            && army.GetBuildingTTX(type) is { level: > 0 } stats
        )
            Show(angle, stats.constructionMenuIcon, "BuildType." + type, stats.constructionCost);
        else
            ShowLocked(angle, "BuildType." + type, LockedHintOf(type));
    }

    public void StartBuilding()
    {
        // Checked again at the click, before the food is taken, so that a ruin already under
        // construction costs nothing.
        if (IsReady && !_buildingFactory.isAlreadyBuilding)
        {
            _player.food.Value -= (int)_amountRes;
            _buildingFactory.ConstructBuilding(_buildingType, Player.None, false);
        }
        CloseMenu();
    }

    protected override void Choose() => StartBuilding();

    /// <summary>
    /// The first matching arm wins: in a rating fight a locked trebushet gets its own hint, while a
    /// locked tower falls through to the general one.
    /// </summary>
    private static string LockedHintOf(BuildType type) =>
        BattleManager.instance.levelParameters.battleMissionModel.battleRunner switch
        {
            CampaignBattleRunner => "Battle.Hint.LockedInCampaign",
            RatingFightRunner when type == BuildType.Trebushet => "Battle.Hint.LockedInRating",
            _ => "Battle.Hint.Locked",
        };
}
