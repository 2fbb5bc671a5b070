/*
 * Lets steps change a running battle and passes battle events on to the tutorial as text messages.
 * Steps reach the battle through GetBattleManager, or through RequireBattle where its absence
 * should be logged. The event callbacks come in once EnableGameEventListener has added this agent
 * to the battle's observer, and the two TellOf methods build their messages.
 */
namespace Hexhold.Tutoring;

// What steps do to a battle, and what a battle tells them.
public sealed partial class TutorGameAgent
{
    private const string NoBattle = "BattleManager not found.";

    public static BattleManager? GetBattleManager() => BattleManager.instance.OrNull();

    public static string PlayerToString(Player player) => player.ToString();

    public static void OnTargetingStarted() => Tutor.SendCustomMessage("TargetingStarted");

    public static void OnTargetingCompleted() => Tutor.SendCustomMessage("TargetingCompleted");

    public static void OnTargetingCancelled() => Tutor.SendCustomMessage("TargetingCancelled");

    /// <summary>
    /// DisableAI takes the opposite sense, hence the negation.
    /// </summary>
    public void EnableEnemyBuildingsAI(bool enable) =>
        RequireBattle("Can't EnableEnemyBuildingsAI: BattleManager not found in scene.")?.DisableAI(!enable);

    /// <summary>
    /// The registration is with the current battle's observer, so each new battle needs its own
    /// call. Without a battle nothing happens and nothing is logged.
    /// </summary>
    public void EnableGameEventListener(bool enable)
    {
        var observer = GetBattleManager()?.battleEventsObserver;
        if (enable)
            observer?.AddListener(this);
        else
            observer?.RemoveListener(this);
    }

    public void EnableReactiveInput(bool enable) => GetBattleManager()?.reactiveInput.isActiveInput = enable;

    public void EnableRaycastFilterForReactiveInput(bool enable) =>
        GetBattleManager()?.reactiveInput.raycastFilter = enable ? this : null;

    public void SetOneMercenariesAbilityAvailable()
    {
        var progress = CoreManager.Instance.UserData.CampaignProgress;
        var campaign = progress.Model.Campaigns.ElementAtOrDefault(progress.CurrentCampaignIndex);
        var charges = campaign?.Abilities[AbilityType.Mercenaries];
        // Tops up only an empty stock: 0 becomes 1, while 3 stays 3.
        if (charges is not null && charges.Value <= 0)
            charges.Value = 1;
    }

    /// <summary>
    /// Scales both the castles already standing and the configured value. Repeated calls compound:
    /// 0.5 applied twice takes 100 to 25.
    /// </summary>
    public void ModifyEnemyCastleHealth(float modifier)
    {
        if (RequireBattle(NoBattle) is not { } battle)
            return;

        foreach (var building in battle.battleState.Buildings)
        {
            if (building is not { buildingType: BuildType.Castle, controller.player: Player.Player2 })
                continue;
            var armor = building.concreteModel.health.lastWarriorArmor;
            // The cast drops the fraction, so 15 scaled by 0.5 gives 7.
            armor.Value = (int)(armor.Value * modifier);
        }
        var config = battle.levelParameters.battleMissionModel.battleConfig;
        var castle = config.GetArmyConfig(Player.Player2).GetBuildingTTX(BuildType.Castle);
        castle.health = (int)(castle.health * modifier);
    }

    /// <summary>
    /// The event is reported for Player1 in both cases; isWin alone tells victory from defeat.
    /// </summary>
    public void SendHumanWinEvent(bool isWin) =>
        RequireBattle(NoBattle)
            ?.battleStatusController.OnBattleEvent(new(Player.Player1, isWin, isDefaultWinCondition: false));

    public void OnBuildingSelected(BuildingPresenterProxy building, Player actor) => TellOf(building, "Selected");

    public void OnBuildingCreatedSquad(SquadPresenter squad) => TellOf(squad.originBuildingProxy, "CreatedSquad");

    public void OnBuildingOwnerChanged(BuildingPresenterProxy building, Player newOwner) =>
        TellOf(building.buildingType, "NewOwner", newOwner);

    public void OnBuildingDestroyedByPlayer(BuildType buildType, Player player) =>
        TellOf(buildType, "DestroyedBy", player);

    public void OnBuildingCreationStarted(BuildType buildType, Player player) =>
        TellOf(buildType, "CreationStartedBy", player);

    public void OnHeroSwiped() => Tutor.SendCustomMessage("Tutorial.HeroSwiped");

    /// <summary>
    /// The message begins with the marker's unique name, so a step can wait for one particular
    /// building. Buildings without a marker stay silent.
    /// </summary>
    private static void TellOf(BuildingPresenterProxy? building, string moment)
    {
        if (building?.markedObject is { } marker)
            Tutor.SendCustomMessage($"{marker.UniqueName}.{moment}");
    }

    /// <summary>
    /// Names the type and not the building, as in Tutorial.Castle.NewOwner.Player1, so two castles
    /// taken by the same player send the same text.
    /// </summary>
    private static void TellOf(BuildType type, string moment, Player player) =>
        Tutor.SendCustomMessage($"Tutorial.{type}.{moment}.{PlayerToString(player)}");

    /// <summary>
    /// A null result has already been logged, so callers can simply leave.
    /// </summary>
    private static BattleManager? RequireBattle(string error)
    {
        var battle = GetBattleManager();
        if (battle is null)
            Error(error);
        return battle;
    }
}
