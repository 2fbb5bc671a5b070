/*
 * Keeps a weight for each building type that one site may receive, and picks a type from those
 * weights. Init stores the forbidden types and gives every allowed type a weight of 1 if none are
 * set; SetBuildingProbabilities replaces the weights later. Both drop forbidden types, so
 * GetBetterBuilding chooses only among allowed ones. The two static pickers hold no state and work
 * on any list of weights.
 */
namespace Hexhold.BattleAI;

/// <summary>Picks what the computer builds on one site from the weights it is given.</summary>
public sealed class AIBuildingSettings
{
    private readonly List<BuildingProbability> _buildingProbabilities = [];
    private BuildType[] _exceptionNotToConstructOnLevelList = [];

    public AIBuildingSettings(
        BuildingPresenterImplementation implementation,
        BuildType[]? exceptionNotToConstructOnLevelList = null
    )
    {
        Implementation = implementation;
        Init(exceptionNotToConstructOnLevelList);
    }

    public BuildingPresenterImplementation Implementation { get; }

    /// <summary>Any of the types whose weight is about the best; None when there are none.</summary>
    public static BuildType GetBetterBuildingFromProbability(List<BuildingProbability> weights)
    {
        if (weights.Count == 0)
            return BuildType.None;

        var top = weights.Max().probability;
        // Near ties are kept so that the choice varies: with a coefficient of 0.1, weights of 0.9,
        // 0.85 and 0.5 leave the first two, and one of them is drawn evenly.
        var best = weights.FindAll(weight => top - weight.probability <= AIBuildingSelector.BUILDING_DELTA_COEFFICIENT);
        if (best.Count > 0)
            return best[Rng.Range(0, best.Count)].type;
        Log.Error("GetBetterBuildingFromProbability failed: Probable builds wasn't cached");
        return BuildType.None;
    }

    /// <summary>Draws a type, each by its share of the weights.</summary>
    public static BuildType GetRandomBuildingFromProbabilities(List<BuildingProbability> weights)
    {
        // An empty list also sums to zero and throws here, so the fallback at the end can rely on
        // a first element.
        var sum = weights.Sum(weight => weight.probability);
        if (sum <= 0f)
            throw new InvalidOperationException("Uncorrect Probabilities");

        // With weights 1 and 3 the draw lies between 0 and 4; a draw of 2.5 passes the first total
        // of 1 and stops at the second, 4.
        var (draw, reached) = (Rng.Range(0f, sum), 0f);
        foreach (var (type, probability) in weights)
        {
            reached += probability;
            if (reached >= draw)
                return type;
        }
        // Sum adds up in double while reached is a float, so rounding can leave the last total
        // just under the draw.
        Log.Error("Probability not correct!");
        return weights[0].type;
    }

    public void Init(BuildType[]? exceptionNotToConstructOnLevelList)
    {
        // Must be set before the weights are touched, because IsForbidden reads it.
        _exceptionNotToConstructOnLevelList =
            exceptionNotToConstructOnLevelList ?? [.. AIBuildingSelector.defaultNotToConstructList];
        if (_buildingProbabilities.Count == 0)
            SetBuildingProbabilities(BuildingModel.buildingTypes.Select(type => new BuildingProbability(type, 1f)));
        // Finds only weights accepted under an earlier list, and logs one error for each that is
        // removed.
        for (var removed = _buildingProbabilities.RemoveAll(IsForbidden); removed > 0; removed--)
            Log.Error("Uncorrect build type in building probabilities!");
    }

    public void SetBuildingProbabilities(IEnumerable<BuildingProbability> weights)
    {
        _buildingProbabilities.Clear();
        _buildingProbabilities.AddRange(weights.Where(weight => !IsForbidden(weight)));
    }

    public BuildType GetBetterBuilding() => GetBetterBuildingFromProbability(_buildingProbabilities);

    private bool IsForbidden(BuildingProbability weight) => _exceptionNotToConstructOnLevelList.Contains(weight.type);
}
