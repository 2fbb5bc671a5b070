/*
 * Runs the campaign map from its start to the player's taps. OnCreate initialises the shared
 * context; OnStart then creates the towers, initialises the missions, bakes the zones, asks for
 * the leaders' portraits and queues the opening animations, in an order where later steps use what
 * earlier ones made. CampaignMapInput offers a tap first to TryClickOnCellMap and, if that
 * declines, to TryClickOnMission. While changed missions are being shown, input is switched off
 * through the context.
 */
namespace Hexhold.Campaigns;

/// <summary>Sets the campaign map up from the player's progress, plays what has changed, and answers taps.</summary>
public sealed class CampaignMapManager : Component
{
    /// <summary>The object under which the next campaign's click shape lies.</summary>
    public const string NextCampaignName = "Campaign";

    private const string ReminderPreference = "facebook_reminder";
    private const int ReminderMissionIndex = 5;

    /// <summary>
    /// Refers back to this manager, so it is assigned after construction, and it must be there
    /// before OnCreate runs.
    /// </summary>
    internal CampaignMapContext _context = null!;
    internal Template<MissionPresenter> _missionTowerTemplate = null!;
    internal RoadViewController _roadViewController = null!;
    internal MissionController[] _missions = [];

    /// <summary>The last step of a bake, which must run also when an earlier one fails.</summary>
    internal CampaignMapBaking.AbstractJob _showMap = null!;

    private static UserDataService UserData => CoreManager.Instance.UserData;

    public void InstantiateTowers() => _missions.ForEach(mission => _missionTowerTemplate.Instantiate(mission.Object));

    public void InitMissions()
    {
        _missions.ForEach(mission => mission.Init(_context));
        // The roads come second, so that they receive missions that are already initialised.
        _roadViewController.Init(_missions);
    }

    /// <summary>A zone is finished once all its missions are won, and active before that if any is open.</summary>
    public void BakeMapZones(Action<bool>? onBakeCompleted)
    {
        // Zone ids count from 0, so the highest plus one is their number. Without missions
        // DefaultIfEmpty makes this 0.
        var zoneCount = _missions.Select(mission => mission.ZoneId + 1).DefaultIfEmpty().Max();
        // An id that no mission uses also counts as finished, since All holds for an empty set.
        var finished = Enumerable
            .Range(0, zoneCount)
            .Where(id => _missions.All(mission => mission.ZoneId != id || mission.isVictory))
            .ToList();
        // With zone 0 won and two open missions in zone 1, finished is [0] and active is [1, 1],
        // as an id appears once for each open mission.
        var active = _missions
            .Where(mission => !mission.isLocked)
            .Select(mission => mission.ZoneId)
            .Where(id => !finished.Contains(id))
            .ToList();
        _context.mapBaker.Init(finished, active, onBakeCompleted);
        _context.mapBaker.Run();
    }

    /// <summary>
    /// Portraits arrive later, one by one, and one whose mission is not on the map is passed over.
    /// </summary>
    public void InitTextures() =>
        _context
            .textureMaker.OnTextureLoad.Subscribe(leader =>
                FindMission(leader.missionIndex)?.missionPresenter.SetAvatar(leader.leaderAvatar)
            )
            .AddTo(this);

    /// <summary>Shows what a battle has changed; otherwise flies from the first tower to the furthest that is open.</summary>
    public void PlayInitialAnimations()
    {
        var sequence = new RoutineSequence();
        var changed = Array.FindAll(_missions, mission => mission.initialAnimations is not null);
        // This flight gets no completion callback, unlike the one further down, so the sequence is
        // not held until the camera arrives.
        foreach (var mission in changed)
            sequence
                .action(() => _context.cameraman.ZoomCamera(TopOf(mission), null))
                .Concat(mission.initialAnimations);

        // A tower's popup must not open under that of a feature.
        _context.isUserInputEnabled = changed.Length == 0;
        // After a battle that changed nothing the camera stays where the cameraman restored it.
        if (changed.Length == 0 && SceneLoader.previousSceneType != SceneType.Battle)
        {
            // MinBy gives null when all missions are bosses, and the first in the array steps in.
            // The array must therefore hold at least one mission.
            var first =
                _missions.Where(mission => !mission._isBoss).MinBy(mission => mission.MissionVisibleId) ?? _missions[0];
            // With missions 1 to 4 won and 5 and 6 open, this is 6. Once all are won, it falls
            // back to the first in the array.
            var last =
                _missions
                    .Where(mission => !mission.isLocked && !mission.isVictory)
                    .MaxBy(mission => mission.MissionVisibleId)
                ?? _missions[0];
            sequence.waitForCallback(arrived => _context.cameraman.ZoomCamera(TopOf(first), TopOf(last), arrived));
        }

        sequence.action(() => _context.isUserInputEnabled = true);
        // The reminder is marked as used while the sequence is still being built, so leaving the
        // map before the popup opens does not bring it back.
        if (TryTakeSignInReminder())
            sequence.action(() => PopupManager.ShowPopup<PopupFacebookReminder>());
        sequence.RunOn(this);
    }

    /// <summary>A tap on anything but a hex closes every popup.</summary>
    public bool TryClickOnCellMap(Vector2 screenPosition)
    {
        // The collider may lie on a child, so the hex is sought upwards from it. True ends the tap
        // here, before any tower is tried.
        if (ObjectAt(screenPosition)?.GetInParent<Hex>() is not null)
            return true;
        PopupManager.CloseAll();
        return false;
    }

    public bool TryClickOnMission(Vector2 screenPosition)
    {
        var tapped = ObjectAt(screenPosition);
        if (tapped?.GetInParent<MissionController>() is { } mission)
        {
            mission.OnClicked();
            Tutor.SendCustomMessage("MissionClickedOnMap");
            return true;
        }
        if (!IsNextCampaign(tapped))
            return false;

        // Past the last campaign ElementAtOrDefault gives null and no popup opens. The tap still
        // counts as handled, as it does for a campaign already bought.
        var next = UserData.CurrentCampaignIndex + 1;
        if (UserData.Model.Campaigns.ElementAtOrDefault(next) is { } campaign && !campaign.IsPurchased)
            PopupBuyCampaign.Open(next, null);
        return true;
    }

    /// <summary>
    /// Tests for the same targets as TryClickOnMission, and the two must stay in step, or a press
    /// would be judged differently from the tap that follows.
    /// </summary>
    public bool IsPointerOverClickableMapObject(Vector2 screenPosition) =>
        ObjectAt(screenPosition) is { } under
        && (under.GetInParent<MissionController>() is not null || IsNextCampaign(under));

    protected override void OnCreate()
    {
        _context.Init();
        _context.isUserInputEnabled = true;
    }

    protected override void OnStart()
    {
        InventoryEvents.InventoryUpdate.Send();
        InstantiateTowers();
        InitMissions();
        BakeMapZones(OnBaked);
        InitTextures();
        LoadLeaders();
        PlayInitialAnimations();
    }

    protected override void OnDestroy() => MapLeaderboardsManager.Dispose();

    private static Vector3 TopOf(MissionController mission) => mission.missionPresenter.towerTopPivot.Position;

    /// <summary>
    /// The collider sits on a child, so it is the parent's name that is compared.
    /// </summary>
    private static bool IsNextCampaign(SceneObject? tapped) => tapped?.Parent?.Name == NextCampaignName;

    /// <summary>True once for each installation, when a player who has come far still has no account.</summary>
    private static bool TryTakeSignInReminder()
    {
        if (CoreManager.Instance.LoginStorage.IsFacebookLinked || Prefs.GetInt(ReminderPreference) != 0)
            return false;
        // Index 5 is the sixth mission in the list. If it is missing or not yet won, the
        // preference stays unset and a later visit checks again.
        if (
            UserData.CurrentCampaign.Missions.ElementAtOrDefault(ReminderMissionIndex) is not { } mission
            || !mission.IsVictory.Value
        )
            return false;
        Prefs.SetInt(ReminderPreference, 1);
        return true;
    }

    /// <summary>
    /// The splash screen goes in either case. After a failed bake the map has to be shown first, or
    /// the player would be left without it.
    /// </summary>
    internal void OnBaked(bool isSuccess)
    {
        if (!isSuccess)
            _showMap.Run();
        SceneLoader.HideSplachScreen();
    }

    /// <summary>
    /// Boards of open missions go to the texture maker, whose finished portraits reach the towers
    /// through the subscription in InitTextures. That one is therefore made first.
    /// </summary>
    private void LoadLeaders()
    {
        if (CoreManager.Instance.ServerManager.LeaderboardsManager is not { } boards)
            return;
        MapLeaderboardsManager.LoadLeaderboards(
            boards,
            UserData.CurrentCampaignIndex,
            UserData.CurrentCampaign.Count(),
            force: true
        );
        MapLeaderboardsManager
            .OnLoadLeaderboards.Where(board => FindMission(board.missionIndex) is { isLocked: false })
            .Subscribe(board => _context.textureMaker.AddModel(board.model, board.missionIndex))
            .AddTo(this);
    }

    private MissionController? FindMission(int index) =>
        Array.Find(_missions, mission => mission.MissionIndex == index);

    /// <summary>
    /// The context holds a layer's index while the raycast takes a mask: layer 11 becomes 1
    /// &lt;&lt; 11, or 2048.
    /// </summary>
    private SceneObject? ObjectAt(Vector2 screenPosition) =>
        Physics.Raycast(_context.mapCamera.ScreenPointToRay(screenPosition), out var hit, 1 << _context.layerMapObjects)
            ? hit.Object
            : null;
}
