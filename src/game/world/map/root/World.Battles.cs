namespace Hexhold.WorldMap;

// Leaving for a battle over a hex, and settling it on return.
public sealed partial class World
{
    private HexBattleRunner.BattleResult? _hexBattleResult;

    /// <summary>The battle that attacking a hex would give, or null when the hex has none.</summary>
    public BattleGeneratorData? GenerateBattleData(Hex hex, Squad squad, out EnemyHero? enemyHero)
    {
        enemyHero = enemyHeroManager.GetGuardianForHex(hex.position);
        return DataManager.battleTilemap.GenerateBattleData(
            new BattleGeneratorInput
            {
                hexPosition = hex.position,
                numPlayerHexes = DataManager.GetPlayerHexCount(Player.Player1),
                playerHero = HeroPreset.CreateFromSquad(squad, DataManager.GetNumAbilitiesForHuman()),
                enemyHero = enemyHero?.HeroPreset,
            }
        );
    }

    /// <summary>Charges for the last battle, then goes straight back into it if it is to be restarted, or catches up.</summary>
    public void ProcessLastBattleResult()
    {
        _hexBattleResult = HexBattleRunner.PeekBattleResult();
        DataManager.DecreaseHumanAbilitiesSpentInBattle();
        DataManager.DecreaseHumanWarriorsSpentInBattle();

        // The ledger is cleared now, so what it charged cannot wait for the end of the catch-up.
        DataManager.HexMapStorage.SaveTown();
        GameManager.User.SaveUserHeroesToStorage();
        if (_hexBattleResult is { isRestart: true } restart)
        {
            HexBattleRunner.GetBattleResult();

            // A request left over from a run that died is dropped: a start always leads to the map.
            if (
                SceneLoader.previousSceneType == SceneType.Battle
                && _hexMaps[MapLayers.World].GetHex(restart.hexPos) is { } hex
            )
            {
                SceneBattleLoad(hex, User.CurrentHero);
                return;
            }
            _hexBattleResult = null;
        }
        Time.Scale = 1;
        _timeMachine.Begin();
    }

    public void RevealEnemyHex(int column, int row)
    {
        var cell = new Vector2Int(column, row);
        OpenEnemyHex(
            _hexMaps[MapLayers.World],
            cell,
            $"Failed to create new enemy hex at {cell}. See exception below."
        );
    }

    private void SceneBattleLoad(Hex hex, Squad? leader)
    {
        if ((leader ?? User.CurrentHero) is not { } squad)
        {
            Log.Error("There is no hero to fight the battle");
            return;
        }
        PopupManager.CloseAll();
        StartRoutine(RunBattleRoutine(hex, squad));
    }

    private IEnumerator RunBattleRoutine(Hex hex, Squad squad)
    {
        SceneLoader.ShowSplachScreen();
        yield return null;
        if (GenerateBattleData(hex, squad, out var enemyHero) is { } battle)
        {
            HexBattleRunner.Run(
                battle,
                squad,
                enemyHero,
                squad.hero.GetHeroParamValue(ParamType.VictoryReward, 1),
                false
            );
            yield break;
        }
        SceneLoader.HideSplachScreen();
        Log.Error("Bad hex data :(");
    }

    private void SettleBattle()
    {
        if (_hexBattleResult is not { isRestart: false } result)
            return;

        // Forgotten in the frame that pays: no sooner, or quitting during the catch-up would forfeit the victory, and no
        // later, or the catch-up after every pause would pay again.
        HexBattleRunner.GetBattleResult();
        _hexBattleResult = null;
        if (_hexMaps[MapLayers.World].GetHex(result.hexPos) is not { } hex)
            return;
        HexEvents.HexSetPlayerAfterBattle.Send(MapLayers.World, hex, result.isVictory ? Owners.Human : Owners.Enemy);
        hex.UpdateStore();
        CameraEvents.CameraTargetPoint.Send(hex.Position);
    }

    private void HexSetPlayerAfterBattle(int indexMap, Hex hex, int owner)
    {
        var layer = _hexMaps[indexMap];
        hex.data.playerID = owner;
        hex.Save();
        if (hex.IsBelongToHuman())
        {
            layer.FogRebuild(hex);
            foreach (var cell in Lib.GetPositionsByRadius(hex.position, 1))
                OpenEnemyHex(layer, cell, $"Failed to open new enemy hex at {cell}. See exception below.")?.Save();
            HexEvents.HexSeized.Send(hex);
            layer.RebuildNavMesh();
        }
        HexBattleRunner.GetBattleSavedRewards();
    }

    // Returns the new hex; null when the cell has one already or cannot have one.
    private Hex? OpenEnemyHex(MapHex layer, Vector2Int cell, string failure)
    {
        if (layer.GetHex(cell) is not null)
            return null;
        try
        {
            var hex = layer.CreateHex(cell, Owners.Enemy);
            layer.FogRebuild(hex);
            hex.Draw();
            if (layer.mapIndex == MapLayers.World)
                enemyHeroManager.CreateEnemyHeroFromBattleTilemap(cell, Owners.Enemy);
            return hex;
        }
        catch (Exception exception)
        {
            Log.Error(failure);
            Log.Exception(exception);
            return null;
        }
    }
}
