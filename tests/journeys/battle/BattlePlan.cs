namespace Hexhold.Journeys;

/// <summary>The battle that a journey wants. It goes through the real generator and the real hex runner.</summary>
public sealed record BattlePlan(string Field = "meadow_ford")
{
    public WinCondition Goal { get; init; } = WinCondition.KillAll;
    public float Minutes { get; init; } = 5;
    public bool Fog { get; init; }
    public int Seed { get; init; } = 1;

    /// <summary>How far from home the hex lies, which decides the number of enemy warriors.</summary>
    public int Ring { get; init; } = 1;

    /// <summary>How many hexes the player holds, which decides the computer's level and ability budget.</summary>
    public int PlayerHexes { get; init; } = 1;

    /// <summary>Seconds between waves at the field's first wave point; 0 sends none.</summary>
    public float WaveSeconds { get; init; }

    public HeroPreset? Guardian { get; init; }

    /// <summary>Leaves every site a neutral ruin, so that only the field's fixed buildings take part.</summary>
    public bool EmptySites { get; init; }

    /// <summary>Changes the generated battle before it starts: its buildings, or the hero in its input.</summary>
    public Action<BattleGeneratorData>? Adjust { get; init; }

    /// <summary>The battle for a hex of the world, fought on this plan's field and for that hex's rewards.</summary>
    public BattleGeneratorData Generate(Vector2Int hex)
    {
        var map = DataManager.battleTilemap;
        var field = BattleField.Named(Field);
        Assert.True(map.TryGetHexData(hex, out _, out var authored));

        var record = new BattleHexData
        {
            winCondition = Goal,
            missionMinutes = Minutes,
            seed = Seed,
            enableFogOfWar = Fog,
            rewards = authored.rewards,
            buildingOwners = { array = field.buildings.ConvertAll(Describe) },
        };
        if (WaveSeconds > 0)
            record.squadWaveSpawnPoints.array.Add(
                new SquadWaveInfo
                {
                    coords = BattleField.CoordsOf(field.waves[0].at),
                    owner = Player.Player2,
                    warrior = WarriorType.Swordsman,
                    unitsAdd = 3,
                    cooldown = WaveSeconds,
                }
            );

        var input = new BattleGeneratorInput
        {
            hexPosition = hex,
            numPlayerHexes = PlayerHexes,
            playerHero = HeroPreset.CreateFromSquad(
                DataManager.GetCurrentHero()!,
                DataManager.GetNumAbilitiesForHuman()
            ),
            enemyHero = Guardian,
        };
        var tile = new BattleTile { sceneName = field.SceneName };
        tile.sceneInfo.dynamicBuilds.array.AddRange(
            field.sites.Select(site => new BattleBuildInfo { coords = BattleField.CoordsOf(site) })
        );

        var battle = new BattleGeneratorData();
        battle.Generate(input, map.layerData.generatorConst, record, tile, Ring, forInspector: false);
        if (EmptySites)
            battle.buildings.RemoveAll(building =>
                field.sites.Any(site => BattleField.CoordsOf(site) == building.coords)
            );
        Adjust?.Invoke(battle);
        return battle;
    }

    private BattleBuildInfo Describe(BattleField.Building building) =>
        new()
        {
            buildType = building.type,
            coords = BattleField.CoordsOf(building.at),
            owner = (building.type, Goal) switch
            {
                (BuildType.Castle, WinCondition.HoldCastleForTime) => Player.Player1,
                (BuildType.Castle, WinCondition.SeizeCastleForTime or WinCondition.SeizeCastleOrKillAll) =>
                    Player.Player2,
                _ => building.owner,
            },
        };
}
