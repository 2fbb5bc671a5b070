/*
 * Turns a reserve into single-warrior squads that drop around a building, then books the cost.
 * Spawn creates the squads first, then marks the reserve as spent, charges the human's stored
 * warriors where a hero is given, and tells the usage collectors whichever side made the drop.
 */
namespace Hexhold.Units;

/// <summary>Drops a hero's reserves beside a building. Whether a drop is allowed is for the caller to decide.</summary>
public sealed class PocketSquadGenerating(BattleManager battleManager, PlayerController playerController)
{
    public const int WarriorsCount = 1;
    public const float DeployDelay = 1;

    /// <summary>Only the human's drop needs <paramref name="heroTTX"/>: those warriors leave that hero's army.</summary>
    public void Spawn(HeroTTX? heroTTX, HeroTTX.PocketSquad data, BuildingPresenterProxy building)
    {
        var centre = building.logicalPosition.XY;
        // Each pass makes a separate squad with its own drop point: a WarriorCount of 5 gives five
        // squads of one, and 0 gives none, though the booking after the loop still runs.
        for (var i = 0; i < data.WarriorCount; i++)
        {
            var model = CombatUnitModelFactory.MakeSquadModel(
                playerController.playerModel,
                data.WarriorType,
                WarriorsCount
            );
            // Scaled by the radius, so the point falls within the building's circle.
            var dropPoint = centre + Rng.InsideUnitCircle * building.logicalRadius;
            SquadPresenter
                .Create(
                    battleManager.damageManager,
                    model,
                    battleManager.poolRepository,
                    playerController,
                    dropPoint,
                    battleManager.battleState
                )
                .DropAfter(DeployDelay, centre)
                .Subscribe()
                .AddTo(battleManager);
        }

        data.Spend();
        var player = playerController.player;
        if (player == Player.Player1 && heroTTX is not null)
            DataManager.SpendHumanWarriorsInBattle(heroTTX.heroType, data.WarriorType, data.WarriorCount);
        AppEventCenter.Invoke<IPocketSquadUsageCollector>(handler =>
            handler.OnPocketSquadSpent(player, data.WarriorType, data.WarriorCount)
        );
    }
}
