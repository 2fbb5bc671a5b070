namespace Hexhold.BattleCore;

/// <summary>Runs a battle scene as it was authored. The runners of real battles build on it.</summary>
public class DefaultBattleRunner : IBattleRunner
{
    private static uint _battleStartSoundId;
    private static uint _battleMusicId;

    private bool _hasEnded;

    public virtual BattleType battleType => BattleType.Campaign;

    public static void PlayBattleStartSound() =>
        _battleStartSoundId = SoundManager.PlaySound(SoundTypes.Music, SoundManager.Instance?.BattleStartSound);

    public static void PlayBattleMusic() =>
        _battleMusicId = SoundManager.PlaySound(
            SoundTypes.Music,
            SoundManager.Instance?.BattleMusic,
            loop: true,
            maxPlayTime: -1f
        );

    public static void StopBattleStartSound() => Stop(ref _battleStartSoundId);

    public static void StopBattleMusic() => Stop(ref _battleMusicId);

    public virtual void InitBuildings() => new DefaultBuildingInitializer().InitBuildings();

    public virtual void SetSquadWaveSpawnPoints() { }

    public virtual void SetBattleConditions() { }

    public virtual void OnBattleInitialized()
    {
        // A mission that is restarted keeps its runner.
        _hasEnded = false;
        PlayBattleStartSound();
        PlayBattleMusic();
    }

    /// <summary>There is nowhere to go from a scene opened on its own, so the notice comes back when closed.</summary>
    public virtual void FinalizeBattle(bool isVictory)
    {
        TryEndBattle();
        var text = (isVictory ? "VICTORY" : "DEFEAT") + "\n\nThis is default finalizer";
        PopupManager.ShowPopup<PopupAcceptable>().Init(text, "No exit", false, _ => FinalizeBattle(isVictory));
    }

    public virtual void TryExitBattle(Action? beforeExit) => ConfirmExit(beforeExit, () => FinalizeBattle(false));

    public virtual void RestartBattle() =>
        PopupManager.ShowPopup<PopupAcceptable>().Init("Restart is not supported", "OK", false, _ => RestartBattle());

    public virtual void OnTeardown()
    {
        StopBattleStartSound();
        StopBattleMusic();
    }

    /// <summary>
    /// Every way out of a battle begins here: it stops the battle, which a closing menu would otherwise resume, closes
    /// the popups and announces the end. False if the battle has ended before, so that nothing is settled twice.
    /// </summary>
    protected bool TryEndBattle()
    {
        if (_hasEnded)
            return false;
        _hasEnded = true;
        var battle = BattleManager.instance;
        battle.battleStatusController.StopBattle();
        BattleEvents.BattleEnd.Send(battle.levelParameters.battleMissionModel.mission);
        return true;
    }

    protected static void ConfirmExit(
        Action? beforeExit,
        Action exit,
        string questionKey = "Popup.ConfirmationBattleExit"
    ) =>
        PopupManager
            .ShowPopup<PopupAcceptable>()
            .Init(
                questionKey,
                "Popup.Yes",
                true,
                accepted =>
                {
                    if (!accepted)
                        return;
                    beforeExit?.Invoke();
                    exit();
                }
            );

    private static void Stop(ref uint soundId)
    {
        SoundManager.StopSound(soundId);
        soundId = 0;
    }
}
