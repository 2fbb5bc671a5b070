/*
 * Guards enemy hexes with heroes who roam around them. A request from
 * CreateEnemyHeroFromBattleTilemap waits in a queue until CheckQueue turns it into a squad and an
 * EnemyHero; Update empties that queue and then lets the heroes whose time has come choose a spot
 * through UpdateHero. LoadHeroesFromStorage matches stored progress with squads that SquadManager
 * already holds, so the squads must be loaded first. Hero and squad are stored as two records,
 * linked by the squad's ID, and loading drops the one that lacks the other.
 */
namespace Hexhold.WorldMap;

/// <summary>Makes the heroes who guard enemy hexes, lets them roam, and tells who defends a hex.</summary>
public sealed class EnemyHeroManager(SquadManager squadManager)
{
    /// <summary>Seconds of world time between two moves.</summary>
    private const float MoveDelay = 1800;
    /// <summary>
    /// Outweighs the other two weights, which add up to 4 at most. A neighbour cell that the hero
    /// already holds thus ends at -96 or less and loses to the root, which weighs at least 0.
    /// </summary>
    private const int StayingWeight = -100;
    private const int NearbyWeight = 1;
    private const int FrontierWeight = 3;

    private readonly SquadManager _squadManager = squadManager;
    private readonly List<EnemyHero> _heroes = [];
    private readonly Queue<QueuedHeroData> _heroDataQueue = [];

    public IReadOnlyList<EnemyHero> Heroes => _heroes;

    /// <summary>Requests the hero that a hex's battle names, if any; the next fixed step makes it.</summary>
    public void CreateEnemyHeroFromBattleTilemap(Vector2Int hexPos, int playerID)
    {
        // The human player's hexes get no guardian, so a caller may pass hexes without sorting
        // them by owner first.
        if (playerID <= Owners.Human || !DataManager.battleTilemap.IsBattleTile(hexPos))
            return;
        if (!DataManager.battleTilemap.TryGetHexData(hexPos, out _, out var battle))
        {
            Log.Error(
                $"Failed to create enemy hero from tilemap hex={hexPos} because BattleHexData is null or enemyHero has errors"
            );
            return;
        }
        // A battle without a hero, or with a preset that has no hero base, is no error, unlike the
        // missing data above.
        if (battle.enemyHero is not { heroBase: { } heroBase } preset)
            return;
        var hero = new HeroData(heroBase.ID) { level = preset.level, heroPreset = preset };
        _heroDataQueue.Enqueue(
            new QueuedHeroData(
                new SquadData
                {
                    heroData = hero,
                    posX = hexPos.X,
                    posY = hexPos.Y,
                    playerID = playerID,
                },
                preset
            )
        );
    }

    public void Update()
    {
        // The queue goes first because it adds to _heroes, which must not change while the loop
        // below walks it.
        CheckQueue();
        foreach (var hero in _heroes)
            if (hero.NextUpdateTime <= World.timeGame)
                UpdateHero(hero);
    }

    public void CheckQueue()
    {
        // A request without hero data, or for a hex that the world does not have, is dropped and
        // not put back.
        while (_heroDataQueue.TryDequeue(out var request))
        {
            var record = request.SquadData;
            if (
                record.heroData is null
                || WorldStatic.instance?.GetHex(record.indexMap, record.posX, record.posY) is not { } root
            )
                continue;
            var squad = _squadManager.CreateHero(
                record.posX,
                record.posY,
                record.heroData,
                Owners.Enemy,
                isActive: true
            );
            // A new hero waits one full delay: made at world time 500, he first looks for a spot
            // at 2300.
            var hero = new EnemyHero(root, squad, request.HeroPreset, World.timeGame + MoveDelay);
            _heroes.Add(hero);
            // Both records are needed: loading deletes a hero whose squad is missing, and destroys
            // an enemy squad that no hero claims.
            DataManager.HexMapStorage.SaveSquad(squad);
            SaveHeroToStorage(hero);
        }
    }

    /// <summary>Sends a hero to the best spot around its root, choosing at random among equals.</summary>
    public void UpdateHero(EnemyHero hero)
    {
        // NextUpdateTime stays as it was, so the hero is tried again at the next Update.
        if (WorldStatic.GetHexMap(hero.HeroSquad.data.indexMap) is not { } map)
            return;
        // The root goes in unchecked, so the list is never empty and Max below has something to
        // compare.
        List<EnemyHeroWaypoint> candidates =
        [
            new(hero.RootHex, 0),
            .. hero.NeighborPositions.Select(cell => Consider(hero, map, cell)).OfType<EnemyHeroWaypoint>(),
        ];
        foreach (var candidate in candidates)
            candidate.Weight += Appeal(hero, map, candidate.GetPosition());
        // Weights of 0, 4, 3 and 4 leave the two fours, and one of them is drawn.
        var bestWeight = candidates.Max(candidate => candidate.Weight);
        candidates.RemoveAll(candidate => candidate.Weight < bestWeight);
        var chosen = candidates[Rng.Range(0, candidates.Count)];
        if (chosen.Position == hero.CurrentHexPosition)
            return;
        // The goal counts as the hero's cell from the moment he sets out, so GetGuardianForHex
        // goes by where he is heading, not by where his squad is drawn.
        hero.CurrentHexPosition = chosen.GetPosition();
        hero.NextUpdateTime = World.timeGame + MoveDelay;
        hero.HeroSquad.MoveToPosition(hero.CurrentHexPosition);
    }

    /// <summary>The hero on a hex, or else the first one beside it.</summary>
    public EnemyHero? GetGuardianForHex(Vector2Int position) =>
        _heroes.Find(hero => hero.CurrentHexPosition == position)
        ?? _heroes.Find(hero =>
            HexTools.GetNeighborType(position, hero.CurrentHexPosition) != HexTools.NeighborType.None
        );

    public void SaveHeroToStorage(EnemyHero hero) => DataManager.HexMapStorage.SaveEnemyHero(hero);

    public void SaveAllHeroesToStorage() => DataManager.HexMapStorage.SaveAllEnemyHeroes(_heroes);

    /// <summary>Restores the stored heroes, drops what no longer fits the map, and requests those that are missing.</summary>
    public void LoadHeroesFromStorage(List<Hex> existingHexes)
    {
        // The records are copied to a list because the loop may delete some of them from the same
        // storage.
        foreach (
            var record in DataManager
                .HexMapStorage.LoadAllEnemyHeroProgressData()
                .OfType<EnemyHeroProgressData>()
                .ToList()
        )
        {
            var root = new Vector2Int(record.rootX, record.rootY);
            // The owner is checked along with the ID, so a squad of the player can't be taken for
            // an enemy hero's.
            var squad = _squadManager.FindSquad(record.squadDataID, Owners.Enemy);
            // Restore returns null on success, so a reason here means that the record must go,
            // with its squad if one was found.
            if (Restore(existingHexes.Find(hex => hex.position == root), squad, record.squadDataID) is not { } reason)
                continue;
            Log.Warning($"Unknown EnemyHero progress found for root hex={root}. it will be deleted because: {reason}");
            DataManager.HexMapStorage.DeleteEnemyHero(record);
            squad?.Destroy();
        }
        // GetSquadsForPlayer builds a list of its own, so destroying a stray, which takes it out
        // of the manager's list, does not disturb this loop.
        foreach (
            var stray in _squadManager.GetSquadsForPlayer(Owners.Enemy).Except(_heroes.Select(hero => hero.HeroSquad))
        )
        {
            stray.Destroy();
            Log.Warning(
                $"Enemy Squad at pos {stray.position} has been deleted because it isn't linked with any EnemyHero"
            );
        }
        // This comes last so that a hex whose record was just dropped gets a new request.
        foreach (var hex in existingHexes.Except(_heroes.Select(hero => hero.RootHex)))
            CreateEnemyHeroFromBattleTilemap(hex.position, hex.data.playerID);
    }

    /// <summary>
    /// Turns a neighbour cell of the root into a candidate, or returns null where the hero may not
    /// go.
    /// </summary>
    private static EnemyHeroWaypoint? Consider(EnemyHero hero, MapHex map, Vector2Int cell)
    {
        var weight = cell == hero.CurrentHexPosition ? StayingWeight : 0;
        if (map.GetHex(cell) is { } hex)
            return hex.IsBelongToHuman() || hex.data.isImpassable ? null : new EnemyHeroWaypoint(hex, weight);
        // A cell that has no hex yet is judged by the world tilemap and enters the list by its
        // position alone.
        return DataManager.worldTilemap.TryGetHexData(cell, out var tile, out _) && !tile.isImpassable
            ? new EnemyHeroWaypoint(cell, weight)
            : null;
    }

    /// <summary>
    /// Scores what draws the hero to a cell: one step from where he is and in sight of a player's
    /// hex gives 1 + 3 = 4, while the same view from farther off gives 3.
    /// </summary>
    private static int Appeal(EnemyHero hero, MapHex map, Vector2Int cell)
    {
        var isNearby = HexTools.GetNeighborType(hero.CurrentHexPosition, cell) != HexTools.NeighborType.None;
        var watchesPlayer = HexTools
            .GetNeighborPositions(cell)
            .Values.Any(other => map.GetHex(other, Owners.Human) is not null && HexTools.Distance(cell, other) == 2);
        return (isNearby ? NearbyWeight : 0) + (watchesPlayer ? FrontierWeight : 0);
    }

    // Returns why the hero cannot be restored, or null once it is.
    private string? Restore(Hex? root, Squad? squad, int squadID)
    {
        if (root is null)
            return "this hex isn't open yet";
        if (!DataManager.battleTilemap.TryGetHexData(root.position, out _, out var battle))
            return "failed to get BattleHexData";
        if (battle.enemyHero is null)
            return "no enemy hero preset in BattleHexData";
        if (squad is null)
            return $"not found enemy Squad having ID={squadID}";
        if (WorldStatic.GetHexMap(squad.data.indexMap)?.GetHex(root.position) is null)
            return "world hex not found";
        // The time is now, not a delay ahead, so a restored hero is due at the next Update.
        _heroes.Add(new EnemyHero(root, squad, battle.enemyHero, World.timeGame));
        return null;
    }

    private readonly record struct QueuedHeroData(SquadData SquadData, HeroPreset HeroPreset);
}
