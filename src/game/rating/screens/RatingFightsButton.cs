/*
 * Drives the map button that opens the rating fights, and picks its look from the lock, the
 * tutorial and the season. AttachTo builds the extra parts onto an existing button and adds this
 * component last. Init works out the state afresh each time the button is enabled, the world comes
 * up or the popup is opened. Once the button is unlocked and past the tutorial, Init subscribes to
 * season changes and FollowSeason chooses between a steady shine and an occasional wobble.
 */
namespace Hexhold.Rating;

/// <summary>The way to rating fights on the map: grey while locked, stirring now and then, shining for a new season.</summary>
public sealed class RatingFightsButton : Component
{
    private const string _hintKey = "RatingFights.LockedHint";
    private const float _animDuration = 1.3f;
    private const float _animStartDelay = 5;
    private const float _animRepeatDelay = 30;

    private readonly RoutineSequence _animCycle;
    private SceneObject _textNewSeason = null!;
    private SceneObject _fxShine = null!;
    private SaturationFader _saturationFader = null!;
    private Wobble _animation = null!;
    private IDisposable? _seasonChangedSubscription;
    private bool _isLocked;
    private bool _wasPopupOpened;

    /// <summary>
    /// The sequence is built once and run later. Its actions look up _animation when they run,
    /// since AttachTo has not set it yet. The label stands after the start delay, so the wobble
    /// begins 5 seconds in, lasts 1.3, rests 30, and begins again at 36.3.
    /// </summary>
    public RatingFightsButton()
    {
        object repeat = new();
        _animCycle = new RoutineSequence()
            .waitForSeconds(_animStartDelay)
            .Label(repeat)
            .action(() => _animation.Enabled = true)
            .waitForSeconds(_animDuration)
            .action(() => _animation.Enabled = false)
            .waitForSeconds(_animRepeatDelay)
            .gotoLabel(repeat);
    }

    private static RatingFightsManager Manager => CoreManager.Instance.RatingFightsManager;

    /// <summary>Takes a round button over.</summary>
    public SceneObject AttachTo(KitButton button)
    {
        _fxShine = button.Rect.AddShine(190);
        _fxShine.SiblingIndex = 0;
        var sign = button.Face.AddRect("Sign");
        sign.SiblingIndex = 0;
        // The icon moves into the sign, so the wobble stirs the icon and leaves the button's face
        // still.
        sign.Holding(button.Icon);
        var tag = button.Rect.AddPanel("NewSeason", "ui/pill_dark", 200, 44).At(-148, 0).Hidden();
        tag.AddText("Text", "RatingFights.NewSeason", TextStyle.LightSmall with { Color = Theme.Gold }, 180);
        _textNewSeason = tag;
        _animation = sign.Add(new Wobble { Enabled = false });
        _saturationFader = button.Face.Add<SaturationFader>();
        // Added after the fields are set, because enabling the component runs Init, which uses
        // them.
        return button.Object.Add(this).Object;
    }

    public void Init()
    {
        // Init runs many times, and without this each run would leave one more subscription
        // calling FollowSeason.
        _seasonChangedSubscription?.Dispose();
        _animCycle.Stop();
        _isLocked = !Manager.IsUnlocked();
        _saturationFader.FadeTo(_isLocked ? 0 : 1);
        if (_isLocked)
        {
            Show(isNewSeason: false, shines: false);
            return;
        }

        // Until the last tutorial step is done, the button shines to draw the player in. Opening
        // the popup once ends this, even with the tutorial still active.
        if (!_wasPopupOpened && Tutor.isTutorActive && !Tutor.instance!.IsStepCompleted(TutorScript.LastStep))
        {
            Tutor.SendCustomMessage("ButtonRatingFights.Unlocked");
            Show(isNewSeason: false, shines: true);
            return;
        }

        // The player's own season arrives with the table, which may come after the map.
        _seasonChangedSubscription = Manager
            .serverSettings.seasonChanged.Merge(Manager.leaderboard.downloaded.AsUnitObservable())
            .Subscribe(_ => FollowSeason());
        // Sets the look at once instead of waiting for the first signal.
        FollowSeason();
    }

    public bool TrySetNewSeasonState()
    {
        var isNewSeason = Manager.IsNewSeasonOpenForPlayer();
        Show(isNewSeason, shines: isNewSeason);
        return isNewSeason;
    }

    public void ClickOnRatingFights()
    {
        // Asked anew rather than read from _isLocked, as the lock may have opened since the last
        // Init. The Init below then renews the look too.
        if (Manager.IsUnlocked())
        {
            PopupManager.ShowPopup<PopupRatingFights>().Init(isAfterFight: false);
            // Set before Init, which would otherwise take the tutorial branch again and keep the
            // button shining.
            _wasPopupOpened = true;
            Init();
        }
        else
            PopupManager
                .ShowPopup<UIHint>()
                .Init(Rect, Texts.Format(_hintKey, DataManager.ratingFightSettings.numPlayerHexesToUnlock));
    }

    protected override void OnCreate() => WorldEvents.WorldInited.Subscribe(InitIfShown);

    protected override void OnEnable() => Init();

    protected override void OnDisable() => _seasonChangedSubscription?.Dispose();

    /// <summary>The lands cannot be counted before the world is up.</summary>
    private void InitIfShown()
    {
        // A hidden button can wait, since OnEnable runs Init when it is shown.
        if (Object.IsActive)
            Init();
    }

    /// <summary>
    /// For a new season, Show has left the wobble on, and the cycle must stop or its next action
    /// would switch it off. Otherwise the cycle is started unless it already runs, so that repeated
    /// signals do not restart its delay.
    /// </summary>
    private void FollowSeason()
    {
        if (TrySetNewSeasonState())
            _animCycle.Stop();
        else if (!_animCycle.isRunning)
            _animCycle.RunOn(this);
    }

    private void Show(bool isNewSeason, bool shines)
    {
        _textNewSeason.SetActive(isNewSeason);
        _fxShine.SetActive(shines);
        _animation.Enabled = shines;
    }
}
