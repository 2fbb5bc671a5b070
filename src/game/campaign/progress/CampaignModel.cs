/*
 * Holds the progress in one campaign: purchase, abilities, level, rank, keys and the list of
 * missions, from which the totals are computed on each read instead of being stored. The
 * observable totals are built from the missions' own observables. The model also walks its
 * missions through MoveNext, Current and Reset, with a single position that all users of the
 * instance share, so two walks at once would disturb each other.
 */
namespace Hexhold.Campaigns;

/// <summary>What the player has achieved in one campaign. It is also a cursor over its missions.</summary>
public sealed class CampaignModel(
    SafeBool isPurchased,
    Dictionary<AbilityType, ObservableValue<SafeInt32>>? abilities,
    int level,
    int crownsCredits,
    HeroRank rank,
    List<MissionModel>? missions,
    int missionKeysAmount
) : IEnumerator
{
    public const int MaxMissionKeys = 3;

    private int _position = -1;

    public CampaignModel()
        : this(false, null, 0, 0, HeroRank.Ordinary, null, 0) { }

    public SafeBool IsPurchased { get; set; } = isPurchased;

    /// <summary>
    /// A dictionary that is passed in is used as it is, with no check that it has all three
    /// abilities; only null gives the default with each at 0.
    /// </summary>
    public Dictionary<AbilityType, ObservableValue<SafeInt32>> Abilities { get; } =
        abilities
        ?? new()
        {
            [AbilityType.Mercenaries] = new(0),
            [AbilityType.Arrows] = new(0),
            [AbilityType.Dragon] = new(0),
        };

    public ObservableValue<SafeInt32> Level { get; } = new(level);
    public ObservableValue<SafeInt32> CrownsCredits { get; } = new(crownsCredits);
    public ObservableValue<HeroRank> Rank { get; } = new(rank);
    public List<MissionModel> Missions { get; } = missions ?? [];
    public ReactiveLimitedSafeInt32 MissionKeys { get; } = new(missionKeysAmount, 0, MaxMissionKeys);

    public int CrownsAll => Missions.Sum(mission => (int)mission.Crowns.Value);
    public int CrownsAllMax => Missions.Sum(mission => (int)mission.Crowns.Max);
    public int ScoresAll => Missions.Sum(mission => (int)mission.Scores.Value);
    /// <summary>
    /// With three missions the merged stream first replays three values; two are skipped and the
    /// third yields the sum, so a subscriber gets one initial total and then one per change. With
    /// no missions it yields a single 0. The stream covers the missions listed when this property
    /// is read: after Add or a replacement through the indexer, read it again.
    /// </summary>
    public Observable<SafeInt32> CrownsAllObservable => Total(mission => mission.Crowns, () => CrownsAll);
    public Observable<SafeInt32> ScoresAllObservable => Total(mission => mission.Scores, () => ScoresAll);
    /// <summary>
    /// Valid only after MoveNext has returned true; before the first call the position is -1 and
    /// this throws.
    /// </summary>
    public MissionModel Current => Missions[_position];

    object IEnumerator.Current => Current;

    public MissionModel this[int index]
    {
        get => Missions[index];
        set => Missions[index] = value;
    }

    public void Add(MissionModel mission) => Missions.Add(mission);

    public int Count() => Missions.Count;

    public bool MoveNext() => ++_position < Missions.Count;

    public void Reset() => _position = -1;

    /// <summary>Each mission replays its value to a new subscriber; only the last of those replays is passed on.</summary>
    private Observable<SafeInt32> Total(Func<MissionModel, Observable<SafeInt32>> figure, Func<int> sum) =>
        Missions.Count == 0
            ? Observable.Return<SafeInt32>(0)
            : Observable.Merge(Missions.Select(figure)).Skip(Missions.Count - 1).Select(_ => (SafeInt32)sum());
}
