/*
 * Decides what the computer builds on its ruins. InitConstruction gathers the forbidden types and
 * hands them to the scene's settings repository. CheckBuildingConstruction then weighs the
 * buildings for each side by counting what stands on the field, adds what depends on the ruin's
 * place, and lets the ruin's factory draw a type from those weights. The weights in
 * _buildingProbabilities are shared: the computer's own steer its choice, and those of its enemies
 * tell how much a trebuchet's target is worth.
 */
namespace Hexhold.BattleAI;

public sealed partial class AIBuildingSelector
{
    /// <summary>
    /// Keeps a producer's weight above zero even when the enemy has nothing for it to face.
    /// </summary>
    public const float PRODUCE_BUILDING_BONUS = 0.1f;
    public const float BUILDING_DELTA_COEFFICIENT = 0.05f;
    public const float HOUSE_BUFF = 0.7f;
    /// <summary>
    /// The three factors say how well one kind does against another: 0.5 is poor, 1.5 is strong and
    /// 1 is even.
    /// </summary>
    public const float NOT_EFFECTIVE = 0.5f;
    public const float SUPER_EFFECTIVE = 1.5f;
    public const float JUST_FINE = 1f;
    public const float NEED_PRODUCE = 2f;
    /// <summary>
    /// A fixed value, because the castle is not among the weighed buildings and has no weight to
    /// look up.
    /// </summary>
    public const float CASTLE_FOR_TREBUSHET_VALUE = 10f;

    public static readonly IReadOnlyList<BuildType> defaultNotToConstructList =
    [
        BuildType.Mill,
        BuildType.Ruin,
        BuildType.Castle,
    ];

    /// <summary>What each side would gain from each building, whatever the place. The neutral side has no entry.</summary>
    private readonly Dictionary<PlayerController, List<BuildingProbability>> _buildingProbabilities = [];

    public static bool isProduceBuilding(BuildType type) =>
        type is BuildType.Archery or BuildType.Barracks or BuildType.Stable;

    /// <summary>Weighs each producer by what it would face, and a house by the producers it would speed up.</summary>
    internal static List<BuildingProbability> CalculateConstBuildingProbabilities(
        Func<BuildType, int> own,
        Func<BuildType, int> enemy
    )
    {
        var (archeries, barracks) = (enemy(BuildType.Archery), enemy(BuildType.Barracks));
        var (stables, towers) = (enemy(BuildType.Stable), enemy(BuildType.Tower));
        // Each own house adds 0.7, so one house makes 1.7 and two make 2.4.
        var houseFactor = 1f + HOUSE_BUFF * own(BuildType.House);

        // Against two archeries and one barracks, with one own house, the barracks get (0.5 * 2 +
        // 1 * 1) * 1.7 + 0.1 = 3.5. The archery gets (1 * 2 + 1.5 * 1) * 1.7 + 0.1 = 6.05.
        List<BuildingProbability> weights =
        [
            Producer(
                BuildType.Barracks,
                NOT_EFFECTIVE * archeries + JUST_FINE * barracks + SUPER_EFFECTIVE * stables + JUST_FINE * towers
            ),
            Producer(
                BuildType.Archery,
                JUST_FINE * archeries + SUPER_EFFECTIVE * barracks + NOT_EFFECTIVE * stables + NOT_EFFECTIVE * towers
            ),
            Producer(
                BuildType.Stable,
                SUPER_EFFECTIVE * archeries + NOT_EFFECTIVE * barracks + JUST_FINE * stables + SUPER_EFFECTIVE * towers
            ),
        ];
        // The sum is taken before the house joins the list, so it covers the producers only.
        // Dividing by houseFactor takes out the boost of the houses already standing. With one own
        // barracks weighing 3.5 and one house, a further house is worth 0.7 * 3.5 / 1.7, about
        // 1.44. Without own producers it is worth nothing.
        weights.Add(
            new(
                BuildType.House,
                HOUSE_BUFF * weights.Sum(weight => own(weight.type) * weight.probability / houseFactor)
            )
        );
        return weights;

        BuildingProbability Producer(BuildType type, float worth) =>
            new(type, worth * houseFactor + PRODUCE_BUILDING_BONUS);
    }

    private static int GetProduceBuildingsCount(IEnumerable<BuildingPresenterProxy> buildings) =>
        buildings.Count(building => isProduceBuilding(building.buildingType));

    private static bool IsNeutral(BuildingPresenterProxy building) => building.controller.player == Player.Neutral;

    private void InitConstruction()
    {
        List<BuildType> forbidden = [.. defaultNotToConstructList];
        // A building whose level is below 1 in the army's settings may not be built.
        forbidden.AddRange(
            armyConfig.buildingsTTX.Where(building => building.level < 1).Select(building => building.type)
        );
        // A hex battle allows only the types the army lists as constructible, while a rating
        // battle adds the exceptions of the current league, if there is one. Other battles keep
        // the list as it is.
        if (battleType == BattleType.Hex)
            forbidden.AddRange(BuildingModel.buildingTypes.Except(armyConfig.constructibleBuildTypes));
        else if (battleType == BattleType.Rating)
            forbidden.AddRange(DataManager.GetCurrentLeague()?.exceptionNotToConstructOnLevelList ?? []);

        if (Scenes.Find<AIBuildingsSettingsRepository>() is { } repository)
            repository.Init([.. forbidden]);
        else
            Log.Error("Add AIBuildingsSettingsRepository to scene!!!");
    }

    /// <summary>Builds on the first ruin whose best choice it can afford.</summary>
    private void CheckBuildingConstruction()
    {
        // Must precede the loop: WeighCandidates reads the entry of the computer's own side, and
        // the lookup would throw without one.
        CalculateBuildingProbabilities();
        var food = controller.playerModel.food;
        // Starts one building at most in a call. A ruin whose drawn type is None or too dear is
        // passed over, and the next one gets its own draw.
        foreach (var ruin in aiBattleStateCache.aiBuildings)
        {
            if (
                ruin.buildingType != BuildType.Ruin
                || !ruin.TryGetFactory(out var factory)
                || factory.isAlreadyBuilding
            )
                continue;

            var type = factory.GetRandomBuilding(WeighCandidates(ruin));
            if (type == BuildType.None || armyConfig.GetBuildingTTX(type).constructionCost > food.Value)
                continue;
            // The cost is taken before the building starts.
            food.Value -= armyConfig.GetBuildingTTX(type).constructionCost;
            factory.ConstructBuilding(type, Player.None, false);
            return;
        }
    }

    /// <summary>
    /// Adds to the side's general weights the two that depend on where the ruin stands.
    /// </summary>
    private List<BuildingProbability> WeighCandidates(BuildingPresenterProxy ruin)
    {
        var enemies = aiBattleStateCache.enemyBuildings;
        // Doubles the three producers when the enemy has more of them: with three against two, a
        // weight of 3.5 becomes 7. At equal numbers nothing changes.
        var producerFactor =
            GetProduceBuildingsCount(enemies) > GetProduceBuildingsCount(aiBattleStateCache.aiBuildings)
                ? NEED_PRODUCE
                : 1f;
        return
        [
            .. _buildingProbabilities[controller]
                .Select(weight =>
                    isProduceBuilding(weight.type)
                        ? weight with
                        {
                            probability = weight.probability * producerFactor,
                        }
                        : weight
                ),
            new(BuildType.Tower, GetTowerProbabilityValueForEnemy(ruin, enemies)),
            new(BuildType.Trebushet, GetTrebushetProbabilityValue(ruin.logicalPosition, enemies)),
        ];
    }

    /// <summary>
    /// Counts afresh for each active side but the neutral one, replacing the weights of the last
    /// call.
    /// </summary>
    private void CalculateBuildingProbabilities()
    {
        foreach (
            var side in battleManager
                .playerControllersRepository.GetActiveControllers()
                .Where(side => side.player != Player.Neutral)
        )
        {
            _buildingProbabilities[side] = CalculateConstBuildingProbabilities(
                own: type =>
                    battleState.Buildings.Count(building =>
                        building.controller == side && building.buildingType == type
                    ),
                enemy: type => GetEnemyBuildingsCountForController(side, type)
            );
        }
    }

    /// <summary>
    /// Counts the buildings of all other sides together, leaving out the neutral ones.
    /// </summary>
    private int GetEnemyBuildingsCountForController(PlayerController side, BuildType type) =>
        battleState.Buildings.Count(building =>
            building.controller != side && !IsNeutral(building) && building.buildingType == type
        );

    /// <summary>A tower is worth more the more of the roads between the sides pass within its reach.</summary>
    private float GetTowerProbabilityValueForEnemy(
        BuildingPresenterProxy tower,
        IReadOnlyList<BuildingPresenterProxy> enemyBuildingsCached
    )
    {
        var (roads, enemies) = (0, 0);
        foreach (var enemy in enemyBuildingsCached.Where(building => !IsNeutral(building)))
        {
            enemies++;
            // Counts the roads to this enemy from buildings of other sides that cross the tower's
            // place. The tower itself and neutral buildings do not count as a start.
            roads += battleState.Buildings.Count(source =>
                source != tower
                && !IsNeutral(source)
                && source.controller != enemy.controller
                && scenePathsInfo.GetPathInfo(source, enemy).intersections.Exists(passed => passed.building == tower)
            );
        }

        var worth =
            SUPER_EFFECTIVE * GetEnemyBuildingsCountForController(controller, BuildType.Archery)
            + JUST_FINE * GetEnemyBuildingsCountForController(controller, BuildType.Barracks)
            + NOT_EFFECTIVE * GetEnemyBuildingsCountForController(controller, BuildType.Stable);
        // The roads are averaged over the enemy buildings: with a worth of 3, three roads and two
        // enemies the result is 3 * 3 / 2 = 4.5. The lower bound of 1 avoids dividing by zero when
        // there are no enemies.
        return worth * roads / Math.Max(enemies, 1);
    }

    /// <summary>A trebuchet is worth what the nearest enemy building, if in range, is worth to its owner.</summary>
    private float GetTrebushetProbabilityValue(
        Vector3 factoryPosition,
        IReadOnlyList<BuildingPresenterProxy> cachedEnemyBuildings
    )
    {
        // Squared distances give the same order as true ones. The result is null when there are no
        // enemy buildings.
        var nearest = cachedEnemyBuildings.MinBy(building =>
            Vector3.DistanceSquared(building.logicalPosition, factoryPosition)
        );
        var range = armyConfig.GetBuildingTTX(BuildType.Trebushet).attackDistance;
        // A building at exactly the attack distance counts as out of range.
        if (nearest == null || Vector3.Distance(nearest.logicalPosition, factoryPosition) >= range)
            return 0f;
        if (nearest.buildingType == BuildType.Castle)
            return CASTLE_FOR_TREBUSHET_VALUE;
        // An owner without an entry, such as the neutral side, makes the target worth nothing.
        return _buildingProbabilities
                .GetValueOrDefault(nearest.controller)
                ?.Find(weight => weight.type == nearest.buildingType)
                .probability
            ?? 0f;
    }
}
