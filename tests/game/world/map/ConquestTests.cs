/*
 * Covers who leads the player's army, what changes on the map when a hex is won, and how enemy
 * heroes guard and roam. The tests act through the same events and managers as the game, then
 * often reload to see whether the state comes back from storage.
 */
namespace Hexhold.Tests.WorldMap;

public sealed class ConquestTests : WorldTest
{
    private static IReadOnlyList<EnemyHero> Enemies => TheWorld.enemyHeroManager.Heroes;

    [Fact]
    public void WithoutAnyHeroABattleIsRefusedAndTheMapStays()
    {
        ExpectError("There is no hero to fight the battle");
        User.CurrentHero = null;

        // The refusal has to come before the scene change begins, so after two seconds no splash
        // screen may be showing.
        WorldEvents.SceneBattleLoad.Send(HexAt(EnemyForest), null);
        Seconds(2);

        Assert.False(SceneLoader.IsActiveSplachScreen());
    }

    [Fact]
    public void TheChosenHeroStillLeadsAfterAReloadAndAnUnboughtOneNever()
    {
        // Two squads are marked active and the first is not. Loading settles on the earlier of the
        // two, while a later explicit selection of the third survives its own reload.
        Me.heroSquads[0].data.isActive = false;
        Me.heroSquads[1].data.isActive = Me.heroSquads[2].data.isActive = true;
        Reload();
        Assert.Same(Me.heroSquads[1], User.CurrentHero);

        SquadEvents.SquadSelect.Send(Me.heroSquads[2]);
        Reload();

        Assert.Same(Me.heroSquads[2], User.CurrentHero);
    }

    [Fact]
    public void AWonHexOpensItsNeighboursAndTheWayThere()
    {
        // This cell has no hex until its neighbour is won. It then opens and can be walked on, but
        // still belongs to the enemy after the visit and a restart.
        var beyond = EnemyForest + new Vector2Int(1, 0);
        Assert.Null(HexAt(beyond));

        HexEvents.HexSetPlayerAfterBattle.Send(MapLayers.World, HexAt(EnemyForest), Owners.Human);
        User.CurrentHero!.MoveToHex(HexAt(beyond));
        Until(() => !User.CurrentHero.isMoved);

        Assert.Equal(beyond, User.CurrentHero.position);
        KillAndLaunch();
        Assert.Equal((8, Owners.Enemy), (WorldStatic.LiberatedHexsCount, HexAt(beyond).data.playerID));
    }

    [Fact]
    public void AGuardianDefendsTheHexesAroundItRoamsAndIsRestored()
    {
        // The first cell whose map record carries an enemy hero is looked up, so the test does not
        // depend on a fixed position.
        var (root, record) = DataManager
            .battleTilemap.tilemap.Keys.Select(cell =>
                (cell, record: DataManager.battleTilemap.layerData.GetHexData(cell)!)
            )
            .First(entry => entry.record.enemyHero is not null);
        TheWorld.RevealEnemyHex(root.X, root.Y);
        Step(3);

        Assert.Same(
            record.enemyHero,
            TheWorld.GenerateBattleData(HexAt(root), User.CurrentHero!, out var guardian)!.inputData.enemyHero
        );
        // The guard reaches one step from its root: the neighbouring cell has the same guardian
        // and the cell two steps away has none.
        Assert.Same(guardian, TheWorld.enemyHeroManager.GetGuardianForHex(root + new Vector2Int(1, 0)));
        Assert.Null(TheWorld.enemyHeroManager.GetGuardianForHex(root + new Vector2Int(2, 0)));

        Tick(1801);
        Step(3);
        Assert.Contains(guardian!.CurrentHexPosition, guardian.NeighborPositions);

        Reload();
        Step(3);
        // The variable still holds the guardian from before the reload, so equal IDs show that the
        // same squad was restored and not a new one created.
        Assert.Equal(guardian.HeroSquad.ID, Assert.Single(Enemies).HeroSquad.ID);
    }

    [Fact]
    public void AnEnemySquadThatNoHeroLeadsIsRemoved()
    {
        // The squad is created through the squad manager alone, so no enemy hero is tied to it,
        // and the reload has to clear it away.
        TheWorld.squadManager.CreateHero(
            EnemyForest.X,
            EnemyForest.Y,
            new HeroData(Warrior),
            Owners.Enemy,
            isActive: true
        );

        Reload();

        Assert.Empty(TheWorld.squadManager.GetSquadsForPlayer(Owners.Enemy));
    }
}
