/*
 * Joins one mission's saved model to its tower on the map. Init finds the model, works out the
 * lock from the parents, sets up the presenter and gathers what should play into
 * initialAnimations, which stays null when there is nothing to play. The indices, parents and
 * feature id must be filled in before Init. RoadViewController reads the parents, lock and victory
 * afterwards to light the roads, and OnClicked opens the battle popup.
 */
namespace Hexhold.Campaigns;

/// <summary>A mission's place on the campaign map: what opens it, what it unlocks, and what a tap on it does.</summary>
public sealed class MissionController : Component
{
    private const int TutorialVisibleId = 2;

    /// <summary>The number on the tower.</summary>
    public int MissionVisibleId;

    /// <summary>
    /// Counts from 0 and serves for lookups, while MissionVisibleId is only the number shown.
    /// </summary>
    public int MissionIndex;
    public int ZoneId;
    public UnlockableFeatureIds UnlockableFeatureId;
    public List<MissionController> ParentMissions = [];

    /// <summary>Otherwise any one parent opens it.</summary>
    public bool RequireAllParents;

    internal Sprite? _missionInfoSprite;
    internal Sprite? _missionBattleSprite;
    internal string? _cutSceneName;
    /// <summary>
    /// Null for an ordinary tower, otherwise a position in the presenter's list of bosses.
    /// </summary>
    internal int? _bossType;

    /// <summary>Chained beside the tower until the mission is won.</summary>
    internal DragonGetout? _dragon;

    private CampaignMapContext _context = null!;

    public MissionPresenter missionPresenter { get; private set; } = null!;
    public MissionModelObject? missionModel { get; private set; }
    /// <summary>
    /// Worked out in Init; it stays false if no model is found, since Init returns before this
    /// step.
    /// </summary>
    public bool isLocked { get; private set; }
    public bool isVictory => missionModel is { isWin: true };

    /// <summary>What the map has to show about this mission when it opens.</summary>
    public RoutineSequence? initialAnimations { get; private set; }

    internal bool _isBoss => _bossType is not null;

    private static UserDataService UserData => CoreManager.Instance.UserData;

    public void Init(CampaignMapContext context)
    {
        _context = context;
        missionPresenter = GetInChildren<MissionPresenter>()!;
        missionModel = FindModel();
        if (missionModel is null)
        {
            Log.Error(
                $"--- Game Designers ---> missionModel is null: MissionVisibleId={MissionVisibleId} MissionIndex={MissionIndex} ZoneId={ZoneId}"
            );
            return;
        }

        isLocked = IsLockedByParentMissions();
        int crowns = UserData.CurrentCampaign[MissionIndex].Crowns.Value;
        var tower = missionPresenter.Init(
            MissionIndex,
            MissionVisibleId,
            isLocked,
            isVictory,
            crowns,
            context.mapManager.Object,
            context.mapCamera
        );
        // The tower's sequence exists only straight after a win, the feature's only while an
        // unlocked feature waits to be accepted. Either may be null when they are joined.
        var feature = SetOverTowerIcon();
        if (tower is not null || feature is not null)
            initialAnimations = new RoutineSequence().Concat(feature, tower);
        // Must follow the joining above, because a watched departure is appended to that sequence.
        // With only one of the two animations, the dragon is hidden at once.
        if (_dragon is not null && isVictory)
            FreeDragon(_dragon, isWatched: tower is not null && feature is not null);
        InitInEditMode();

        // Asks for campaign 1 by number, whichever campaign is current.
        if (
            Tutor.isTutorActive
            && MissionVisibleId == TutorialVisibleId
            && DataManager.GetMission(1, MissionIndex + 1) is { isWin: true }
        )
            MarkerRegistry.RegisterOrphanMarker("Tutorial.Mission2.Victory");
    }

    /// <summary>
    /// Reads the parents' models directly, so the missions can be initialised in any order. With no
    /// parents, 0 &lt; 0 is false and the mission is open. With one of two parents won it is open,
    /// unless RequireAllParents is set; with none won it is locked.
    /// </summary>
    public bool IsLockedByParentMissions()
    {
        var won = ParentMissions.Count(parent => parent.FindModel() is { isWin: true });
        return won < ParentMissions.Count && (RequireAllParents || won == 0);
    }

    /// <summary>Shows the mission's feature over the tower until it is accepted.</summary>
    /// <returns>Its flight and popup, once it is unlocked.</returns>
    public RoutineSequence? SetOverTowerIcon()
    {
        if (
            CoreManager.Instance.UnlockableFeaturesManager.GetFeature(UnlockableFeatureId)
            is not { isAccepted: false } feature
        )
            return null;
        // Reached only by a feature not yet accepted; a category without an icon here fails
        // loudly.
        if (feature.Data.Category is not (UnlockableFeatureCategories.Building or UnlockableFeatureCategories.Ability))
            throw new NotImplementedException($"{feature.Data.Category}");
        return _context
            .featureUnlockTemplate.Instantiate(_context.rootTowerOvers)
            .Init(UnlockableFeatureId, missionPresenter.towerTopPivot, _context.mapCamera);
    }

    /// <summary>
    /// Init calls this too, so it must need no more than the presenter and _bossType.
    /// </summary>
    public void InitInEditMode()
    {
        if (_bossType is { } type)
            missionPresenter.InitBoss(type);
        else
            missionPresenter.RemoveBoss();
    }

    /// <summary>
    /// Looks the model up anew and does nothing if there is none. A locked mission still opens the
    /// popup, which is told of the lock.
    /// </summary>
    public void OnClicked()
    {
        if (FindModel() is not { } model)
            return;
        PopupManager
            .ShowPopup<PopupBattleInfo>()
            .Init(
                UserData,
                _missionInfoSprite,
                _missionBattleSprite,
                model,
                MissionIndex,
                MissionVisibleId,
                _cutSceneName,
                isLocked
            );
    }

    public MissionPresenter GetMissionPresenter() => missionPresenter;

    /// <summary>
    /// GetMission counts from 1, the indices here from 0: campaign 0, mission 4 is asked for as (1,
    /// 5).
    /// </summary>
    private MissionModelObject? FindModel() =>
        DataManager.GetMission(UserData.CurrentCampaignIndex + 1, MissionIndex + 1);

    private void FreeDragon(DragonGetout dragon, bool isWatched)
    {
        if (isWatched)
            initialAnimations!.action(dragon.Getout);
        else
            dragon.Object.SetActive(false);
    }
}
