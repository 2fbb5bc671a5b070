namespace Hexhold.BattleCore;

/// <summary>Pauses and resumes the battle's time and input, and stops them for good at its end.</summary>
public sealed class BattlePauseController : Component
{
    private ReactiveInput _reactiveInput = null!;
    private Levelparameters? _levelParameters;
    private BattleStatusController _battleStatusController = null!;
    private BattleType _battleType;
    private bool _isPaused;
    private bool _reactiveInputBeforePause;
    private bool _isPopupActive;
    private bool _isBattleStopped;

    /// <summary>The player left while the battle was loading or stood still already, so it pauses once it would run.</summary>
    private bool _isPauseDue;

    /// <summary>Raised before a pause or the stop takes the time scale, so that whoever changed it can put it back.</summary>
    public event Action? Interrupting;

    public void Init(
        ReactiveInput reactiveInput,
        Levelparameters levelParameters,
        BattleStatusController battleStatusController
    )
    {
        _reactiveInput = reactiveInput;
        _levelParameters = levelParameters;
        _battleStatusController = battleStatusController;
        _battleType = levelParameters.battleMissionModel.battleType;
        _isPauseDue = !Application.IsFocused;
    }

    public void PauseWithPopup()
    {
        if (
            _levelParameters == null
            || _isPaused
            || _isPopupActive
            || _isBattleStopped
            || _battleStatusController.battleEnds
        )
            return;

        _isPopupActive = true;
        var popup =
            _battleType == BattleType.Rating
                ? PopupManager.ShowPopup<PopupOptionsRatingBattle>()
                : PopupManager.ShowPopup<PopupOptionsBattle>();
        popup.Init(_levelParameters.battleMissionModel.battleRunner, OnPopupClosed);
        Pause(forceZeroTimeScale: false);
    }

    /// <summary>A rating fight goes on behind its pause, unless forced to halt.</summary>
    public void Pause(bool forceZeroTimeScale)
    {
        if (_isPaused || _isBattleStopped)
            return;

        Interrupting?.Invoke();
        _isPaused = true;
        _reactiveInputBeforePause = _reactiveInput.isActiveInput;
        _reactiveInput.isActiveInput = false;
        if (_battleType != BattleType.Rating || forceZeroTimeScale)
            GamePause.Hold(this);
    }

    public void UnPause()
    {
        if (!_isPaused || _isBattleStopped)
            return;

        _isPaused = false;
        _reactiveInput.isActiveInput = _reactiveInputBeforePause;
        GamePause.Release(this);
    }

    public void StopBattle()
    {
        Interrupting?.Invoke();
        GamePause.Hold(this);
        _reactiveInput.isActiveInput = false;
        _isBattleStopped = true;
    }

    public void OnAppFocus(bool hasFocus) => OnPause(!hasFocus);

    public void OnAppPause(bool paused) => OnPause(paused);

    public void OnPause(bool paused)
    {
        _isPauseDue = paused;
        PauseIfDue();
    }

    protected override void Update() => PauseIfDue();

    protected override void OnDestroy() => GamePause.Release(this);

    protected override void OnApplicationFocus(bool hasFocus) => OnAppFocus(hasFocus);

    protected override void OnApplicationPause(bool paused) => OnAppPause(paused);

    private void PauseIfDue()
    {
        if (!_isPauseDue || _isPaused || Tutor.isTutorActive || _battleType == BattleType.Rating)
            return;
        PauseWithPopup();
        _isPauseDue = !_isPaused;
    }

    private void OnPopupClosed()
    {
        // The popup outlives the scene when the battle is restarted from it.
        if (this.IsAlive())
            UnPause();
        _isPopupActive = false;
    }
}
