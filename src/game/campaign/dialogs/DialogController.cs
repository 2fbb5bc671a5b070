/*
 * Decides what the player sees as a battle opens. Init either runs the mission's dialog, with the
 * battle paused, or shows a button for a few seconds. The end of the dialog is stored and
 * announced, and may lead on to the forces popup, which the button also opens. Closing the popup
 * brings the button back. Each pause made here is undone by the callback that ends the dialog or
 * popup.
 */
namespace Hexhold.Campaigns;

/// <summary>Opens a mission's battle: with its dialog the first time, later with a button that shows the goal.</summary>
public sealed class DialogController : Component
{
    private const float ButtonTweenSeconds = 0.5f;

    /// <summary>The tutorial explains the missions up to this one by itself.</summary>
    private const int LastTutoredMission = 1;

    internal BattleManager _battleManager = null!;
    internal BattlePauseController _pauseController = null!;
    internal Template<DialogPlayer> _playerTemplate = null!;
    internal SceneObject _buttonSceneObject = null!;
    internal float _buttonShowDelay = 3;
    internal float _buttonLifeTime = 3;

    private int _campaignIndex;
    private int _missionIndex;
    private DialogPlayer? _player;
    private Tween? _buttonTweener;

    /// <summary>The dialog has been started in this battle, and so it is the one to announce the battle's start.</summary>
    public bool hasDialog { get; private set; }

    public void Init(int campaignIndex, int missionIndex)
    {
        if (_playerTemplate is null || _buttonSceneObject is null || _battleManager is null || _pauseController is null)
        {
            Log.Error(nameof(DialogController) + ": Missing inspector settings.");
            Object.SetActive(false);
            return;
        }
        (_campaignIndex, _missionIndex) = (campaignIndex, missionIndex);
        // A mission without a dialog, or with one already completed on this device, goes straight
        // to the button.
        if (
            DataManager.DataSettings.dialogs.GetDialogItems(campaignIndex, missionIndex) is not null
            && !CompletedDialogsStorage.IsCompleted(campaignIndex, missionIndex)
        )
            CreateAndRunDialogPlayer(skipInitialDelay: true);
        else
            ShowStartButton();
    }

    public void OnStartButtonClicked()
    {
        HideStartButton();
        // The button can outlast the battle; a click then just hides it.
        if (!_battleManager.battleStatusController.battleEnds)
            ShowPlayersForces();
    }

    public void CreateAndRunDialogPlayer(bool skipInitialDelay)
    {
        _player = _playerTemplate.Instantiate();
        // Show reports whether a dialog really started. Only then is the battle paused, since only
        // OnDialogCompleted lifts that pause.
        hasDialog = _player.Show(_campaignIndex, _missionIndex, OnDialogCompleted, skipInitialDelay, 0);
        if (hasDialog)
            _pauseController.Pause(forceZeroTimeScale: false);
    }

    private void OnDialogCompleted()
    {
        _pauseController.UnPause();
        _player?.DestroyDialog();
        _player = null;
        // Stored before the battle is announced, so the next visit to this mission shows the
        // button instead.
        CompletedDialogsStorage.SetCompleted(_campaignIndex, _missionIndex);
        Tutor.SendCustomMessage("MissionDialogCompleted");
        BattleEvents.OnBattleStart.Send();
        // With the tutor active, mission 1 goes on without the popup, and mission 2 shows it.
        if (!Tutor.isTutorActive || _missionIndex > LastTutoredMission)
            ShowPlayersForces();
    }

    private void ShowPlayersForces()
    {
        // Returns before pausing, because without a popup nothing would call OnForcesClosed to
        // resume the battle.
        if (SceneLoader.currentSceneType is not (SceneType.Battle or SceneType.None))
            return;
        _pauseController.Pause(forceZeroTimeScale: false);
        List<PlayerForcesModel> forces =
        [
            .. _battleManager
                .playerControllersRepository.GetActivePlayers()
                .Where(player => player != Player.Neutral)
                .Select(player => new PlayerForcesModel(player, "", null, null, [])),
        ];
        PopupManager
            .ShowPopup<PopupForces>()
            .Init(forces, _battleManager.levelParameters.battleMissionModel, OnForcesClosed);
    }

    private void OnForcesClosed()
    {
        // The popup can close after this controller is gone, and its button must then not be
        // touched.
        if (!this.IsAlive())
            return;
        ShowStartButton();
        _pauseController.UnPause();
    }

    private void ShowStartButton()
    {
        _buttonSceneObject.LocalScale = Vector3.Zero;
        _buttonSceneObject.SetActive(true);
        AnimateButton(
            Tween
                .Sequence()
                .AppendInterval(_buttonShowDelay)
                .Append(_buttonSceneObject.TweenScale(1, ButtonTweenSeconds).SetEase(Ease.OutBack))
                .AppendInterval(_buttonLifeTime - ButtonTweenSeconds)
                .OnComplete(HideStartButton)
        );
    }

    private void HideStartButton() =>
        AnimateButton(
            _buttonSceneObject
                .TweenScale(0, ButtonTweenSeconds)
                .SetEase(Ease.InBack)
                .OnComplete(() => _buttonSceneObject.SetActive(false))
        );

    private void AnimateButton(Tween tween)
    {
        // Showing and hiding both animate the scale, so the earlier tween is stopped before the
        // new one takes its place.
        _buttonTweener?.Kill();
        _buttonTweener = tween.SetUnscaled().BindTo(this);
    }
}
