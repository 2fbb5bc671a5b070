/*
 * Rates the road from each possible sender to a target and sorts the senders by that rate.
 * MakeSortedBuildingsList fills one shared list through GetDistanceCost and sorts it with this
 * object as the comparer. The sending selector walks the result from the top and stops at the
 * first rate that is too low, so it depends on the descending order.
 */
namespace Hexhold.BattleAI;

/// <summary>Ranks the buildings that could send to a target: the shorter and safer the road, the better.</summary>
public sealed class BuildingToSendComparer(
    ScenePathsInfo scenePathsInfo,
    AIParameters aiParameters,
    PlayerController playerController,
    int cacheCapacity
) : IComparer<BuildingToSendInfo>
{
    private readonly List<BuildingToSendInfo> _buildingsToSend = new(cacheCapacity);

    public ScenePathsInfo scenePathsInfo { get; } = scenePathsInfo;

    /// <summary>Best first. The list is reused by the next call.</summary>
    public IReadOnlyList<BuildingToSendInfo> MakeSortedBuildingsList(
        IReadOnlyList<BuildingPresenterProxy> origins,
        BuildingPresenterProxy destination
    )
    {
        _buildingsToSend.Clear();
        for (var i = 0; i < origins.Count; i++)
        {
            // A building cannot send to itself, so a target that is also among the origins is left
            // out.
            if (origins[i] != destination)
                _buildingsToSend.Add(new BuildingToSendInfo(origins[i], GetDistanceCost(origins[i], destination)));
        }
        _buildingsToSend.Sort(this);
        return _buildingsToSend;
    }

    /// <summary>
    /// A higher result is better, in spite of the name. With a distance base of 0.9 and a length of
    /// 2 the rate is 0.81; one foreign building on the way, at a base of 0.5, makes it 0.405.
    /// </summary>
    public float GetDistanceCost(BuildingPresenterProxy source, BuildingPresenterProxy destination)
    {
        var road = scenePathsInfo.GetPathInfo(source, destination);
        var rate = MathF.Pow(aiParameters.DistanceBase, road.pathLength);
        foreach (var (building, _) in road.intersections)
        {
            // The two ends of the road do not count. Any controller other than this player's does,
            // not just the main enemy's.
            if (building != source && building != destination && building.controller != playerController)
                rate *= aiParameters.EnemyBuildingsOnPathBase;
        }
        return rate;
    }

    /// <summary>
    /// The operands are swapped to put the highest rate first.
    /// </summary>
    public int Compare(BuildingToSendInfo x, BuildingToSendInfo y) => y.successRate.CompareTo(x.successRate);
}
