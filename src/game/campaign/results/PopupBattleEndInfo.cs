/*
 * Plays a sequence of routines that lights the crowns, counts the experience, counts the score and
 * then offers the Continue button. Init must come first, because it makes the model that the other
 * steps read; Animate then adds the level figures and starts the sequence. SkipAnimations stops
 * all of that and sets the end state from the same model. ClosePopup passes the mission and the
 * best score read in Init on to the rating event.
 */
namespace Hexhold.Campaigns;

/// <summary>Counts up what a mission brought: the crowns, the hero's experience, and the score against the best.</summary>
public sealed partial class PopupBattleEndInfo : PopupBase
{
    public const string IS_COMPLETE_ANIMATOR_BOOL = "isComplete";

    private const string LevelTrigger = "Animate";
    private const float CrownDelay = 0.35f;
    private const float ContinueDelay = 0.2f;

    /// <summary>The length of the score bar after a victory without points.</summary>
    private const int FallbackMaxScore = 300;

    private readonly List<SceneObject> _crowns = [];
    private Label _missionName = null!;
    private Label _exp = null!;
    private Label _levelText = null!;
    private Animator _levelIconAnimator = null!;
    private Animator _expPanelAnimator = null!;
    private Animator _scorePanelAnimator = null!;
    private SceneObject _expPanel = null!;
    private SceneObject _scorePanel = null!;
    private Button _skipButton = null!;
    private SceneObject _levelPS = null!;
    private AudioClip? _clipChangeLevel;
    private PointTextsMixer _scoreMixer = null!;
    private PointTextsMixer _scoreChangeMixer = null!;
    private PointTextsMixer _expMixer = null!;
    private PointTextsMixer _expChangeMixer = null!;
    private SceneObject _buttonContinue = null!;
    private Label _bestResult = null!;

    private BattleMissionModel _battleMissionModel = null!;
    private int _scoreBest;
    private RoutineSequence? _sequence;
    /// <summary>
    /// Null until Init, which is how OnEnable tells whether there is anything to finish.
    /// </summary>
    private BattleEndInfoModel? _finalModel;
    /// <summary>
    /// Set once the closing wait is over, so that a further run of CheckHeroLevel would not wait
    /// again.
    /// </summary>
    private bool _isCheckedLevel;

    private ScoreData Score => _finalModel!.scoreData;
    private bool IsVictory => _battleMissionModel.mission?.battleResult.IsVictory() == true;
    /// <summary>
    /// The full length of the score bar: 0 after a defeat, 450 after a victory with 450 points, and
    /// the fallback of 300 after a victory with 0, so that the bar has a length to be empty
    /// against.
    /// </summary>
    private int MaxScore =>
        !IsVictory ? 0
        : Score.currentScore is > 0 and var score ? score
        : FallbackMaxScore;

    /// <summary>
    /// Of the level data just the gain is filled in here; Animate supplies the rest. Without a
    /// mission the crowns are 0 and the score data is the default.
    /// </summary>
    public static BattleEndInfoModel GetFinalModel(BattleMissionModel battleMissionModel, List<Item> listItems) =>
        new()
        {
            mission = battleMissionModel.mission,
            activeCrowns = battleMissionModel.mission?.battleResult?.crowns ?? 0,
            isActiveExpPanel = true,
            isActiveScorePanel = true,
            levelData = new LevelData { expChanges = GetDeltaExp(listItems) },
            scoreData = battleMissionModel.mission is { } mission ? new ScoreData(mission) : default,
        };

    public static int GetDeltaExp(List<Item> listItems) => MissionRewards.ExperienceIn(listItems);

    public void Init(BattleMissionModel battleMissionModel, List<Item> listItems)
    {
        _battleMissionModel = battleMissionModel;
        _finalModel = GetFinalModel(battleMissionModel, listItems);
        // Must follow the creation of the model, since Score reads it.
        _scoreBest = Score.bestScore;
        _bestResult.Text = $"{Texts.Get("BattleEndInfo.BestResult")} {_scoreBest}";
        _buttonContinue.SetActive(false);
        _missionName.Text = battleMissionModel.mission?.missionBase?.GetLocalizedMissionName() ?? "";
        _exp.Text = $"+{_finalModel.levelData.expChanges}";
    }

    /// <summary>Plays the whole count, for a hero who went from the one level to the other.</summary>
    public void Animate(LevelData oldData, LevelData newData)
    {
        // The gain comes from the loot, so it is carried over and replaces whatever expChanges
        // newData holds.
        var deltaExp = _finalModel!.levelData.expChanges;
        _finalModel.levelData = newData with { expChanges = deltaExp };
        _sequence = new RoutineSequence();
        // The waits add up: the first crown lights after 0.35 s, the second after 0.7 s, the third
        // after 1.05 s.
        foreach (var crown in _crowns.Take(_finalModel.activeCrowns))
            _sequence.waitForSecondsRealtime(CrownDelay).action(() => crown.SetActive(true));
        // The arguments are read now, but each routine's body runs when the sequence reaches it.
        _sequence
            .awaitRoutine(AnimateExp(oldData, newData, deltaExp))
            .awaitRoutine(AnimateScores(_scoreBest, Score.changesScore, null))
            .awaitRoutine(CheckHeroLevel(oldData, newData, ContinueDelay))
            .RunOn(this);
    }

    public void SetCrownImmediately() =>
        _crowns.Take(_finalModel!.activeCrowns).ForEach(crown => crown.SetActive(true));

    public void SkipAnimations()
    {
        // Everything that runs is stopped before the end figures are set, or a later step could
        // write over them. The mixers run their counts on themselves, so Finish stops those.
        _sequence?.Stop();
        StopAllRoutines();
        _expPanel.SetActive(true);
        _scorePanel.SetActive(true);
        _expPanelAnimator.SetBool(IS_COMPLETE_ANIMATOR_BOOL, true);
        _scorePanelAnimator.SetBool(IS_COMPLETE_ANIMATOR_BOOL, true);
        SetCrownImmediately();

        var level = _finalModel!.levelData;
        _levelText.Text = $"{level.level}";
        // Once the mixer is marked as full, Finish leaves its bar alone, so the maximum stays on
        // show.
        ShowMaxIfReached(level);
        _expMixer.Finish(level.barExpValue, level.barExpMax);
        _expChangeMixer.Finish(level.expChanges, 0);
        _scoreMixer.Finish(Score.currentScore, MaxScore);
        // A score below the best may give a negative change, which is shown as +0.
        _scoreChangeMixer.Finish(Math.Max(0, Score.changesScore), MaxScore);
        ShowContinue();
    }

    public void ClosePopup()
    {
        Close();
        CampaignEvents.BattleEndShowRating.Send(_battleMissionModel, _scoreBest);
    }

    /// <summary>
    /// Fills the old level's bar, then the new one's. From level 3 at 80 of 100 to level 4 at 30 of
    /// 150 with a gain of 50, counted is 20: the bar runs from 80 to 100, the level changes, and
    /// the bar runs from 0 to 30 while the gain goes from +20 to +50. A rise of several levels
    /// fills the bar once and jumps to the last level.
    /// </summary>
    public IEnumerator AnimateExp(LevelData oldData, LevelData newData, int deltaExp)
    {
        ShowMaxIfReached(oldData);
        _expMixer.Init(oldData.barExpValue, oldData.barExpMax);
        _expChangeMixer.Init(0, 0);
        yield return Wait.RealSeconds(_expMixer.GetDelay());
        _expPanel.SetActive(true);
        _levelText.Text = $"{oldData.level}";
        // A hero already at the top gets the full bar and no count; the gain label was hidden
        // above.
        if (oldData.isMaxLevel)
            yield break;

        var rises = newData.level != oldData.level;
        var counted = rises ? oldData.barExpMax - oldData.barExpValue : deltaExp;
        _expChangeMixer.StartIncPoints(counted, null, withDelay: true);
        yield return _expMixer.StartIncPoints(oldData.barExpValue, oldData.barExpMax, counted, null, withDelay: true);
        if (!rises)
            yield break;

        yield return StartRoutine(ChangeLevelText(newData.level, null));
        ShowMaxIfReached(newData);
        if (newData.isMaxLevel)
            yield break;
        // Started without waiting, so that the bar and the gain run side by side.
        _expMixer.StartIncPoints(0, newData.barExpMax, newData.barExpValue, null, withDelay: false);
        yield return _expChangeMixer.StartIncPoints(counted, 0, deltaExp - counted, null, withDelay: false);
    }

    public IEnumerator ChangeLevelText(int newLevel, Routine? expAnim)
    {
        if (expAnim is not null)
            yield return expAnim;
        SoundManager.PlaySound(SoundTypes.UI, _clipChangeLevel);
        _levelPS.SetActive(true);
        _levelIconAnimator.SetTrigger(LevelTrigger);
        _levelText.Text = $"{newLevel}";
    }

    /// <summary>
    /// With a best of 200, a score of 450 and a change of 250, the bar first runs to 200, then on
    /// to 450 while the gain counts to +250. With a score of 150 the first count stops at 150, and
    /// a change below 1 ends the routine there. A defeat shows the panel at zero.
    /// </summary>
    public IEnumerator AnimateScores(int scoreBest, int scoreChange, Routine? expAnim)
    {
        if (expAnim is not null)
            yield return expAnim;
        yield return Wait.RealSeconds(_scoreMixer.GetDelay());
        _scoreMixer.Init(0, MaxScore);
        _scoreChangeMixer.Init(0, MaxScore);
        _scorePanel.SetActive(true);
        if (!IsVictory)
            yield break;

        // No delay is asked for, as the wait came before the panel was shown.
        yield return _scoreMixer.StartIncPoints(0, MaxScore, Math.Min(scoreBest, Score.currentScore), null, false);
        if (scoreChange < 1)
            yield break;
        _scoreMixer.StartIncPoints(scoreBest, MaxScore, scoreChange, null, withDelay: false);
        yield return _scoreChangeMixer.StartIncPoints(0, MaxScore, scoreChange, null, withDelay: false);
    }

    public IEnumerator CheckHeroLevel(LevelData oldData, LevelData newData, float delay)
    {
        if (!_isCheckedLevel)
            yield return Wait.RealSeconds(delay);
        _isCheckedLevel = true;
        ShowContinue();
    }

    /// <summary>
    /// Closing by tap is off because ClosePopup has to run for the rating event to be sent.
    /// </summary>
    protected override void OnCreate() =>
        _attributes.SetNewBackground = _attributes.DisableCameras = _attributes.IsCloseByTap = false;

    /// <summary>Being covered by another popup stops the count, so it is finished on coming back.</summary>
    protected override void OnEnable()
    {
        if (_finalModel is not null)
            SkipAnimations();
    }

    /// <summary>
    /// This goes one way: the mixer ignores later counts once it is full, and nothing here shows
    /// the gain label again.
    /// </summary>
    private void ShowMaxIfReached(LevelData level)
    {
        if (!level.isMaxLevel)
            return;
        _expMixer.SetMaxLevel();
        _expChangeMixer.Object.SetActive(false);
    }

    private void ShowContinue()
    {
        _skipButton.Object.SetActive(false);
        _buttonContinue.SetActive(true);
    }
}
