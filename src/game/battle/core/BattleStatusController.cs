/*
 * Collects what the battle's conditions report and decides from it when the battle ends and
 * whether the human has won. Init wires the conditions to OnBattleEvent, which passes a win on or
 * lets CheckLoosePlayer take the loser out. The first event on _onBattleEnd sets battleEnds, ends
 * the clock's counting and, after the delay, runs SetWin, which stops the battle and hands the
 * result to the battle runner. pauseController must be set by then.
 */
namespace Hexhold.BattleCore;

/// <summary>Turns the events of the battle's conditions into its end, and keeps the battle's clock.</summary>
public sealed class BattleStatusController : Component
{
    public const float RESULTS_SHOW_DELAY_SEC = 2f;

    public FXWindow? fxWindow;
    public BattlePauseController pauseController = null!;

    private readonly Signal<BattleConditionEvent> _onBattleEnd = new();
    private Levelparameters _levelParameters = null!;
    private BattleState _battleState = null!;
    private bool _isWonByElimination;
    private PlayerModel _humanPlayerModel = null!;
    private PlayerControllersRepository _playerControllersRepository = null!;
    /// <summary>
    /// Sides still in the fight, without the neutral one. Events of a side that is not in the list
    /// are ignored.
    /// </summary>
    private List<Player> activePlayers = [];

    /// <summary>Uses the default condition even when the scene has conditions of its own.</summary>
    public bool _isDefaultCondition { get; init; }

    public TimeSpan elapsedTime { get; private set; }

    /// <summary>True from the moment the end is decided, two seconds before the battle stops.</summary>
    public bool battleEnds { get; private set; }

    /// <summary>The enemy has lost its last building, and only its warriors on the field stand between the player and victory.</summary>
    public bool areStragglersLeft =>
        _isWonByElimination
        && !battleEnds
        && !_battleState.Buildings.Exists(static site => site.controller.player == Player.Player2);

    public void Init(
        PlayerModel humanPlayerModel,
        BattleState battleState,
        BattleRepository battleRepository,
        PlayerControllersRepository playerControllersRepository,
        Levelparameters levelParameters
    )
    {
        _levelParameters = levelParameters;
        _battleState = battleState;
        // A scene without a BattleGoal counts as KillAll.
        _isWonByElimination =
            (Scenes.Find<BattleGoal>()?.winCondition ?? WinCondition.KillAll)
                is WinCondition.KillAll
                    or WinCondition.KillAllInTime
                    or WinCondition.SeizeCastleOrKillAll;
        _humanPlayerModel = humanPlayerModel;
        _playerControllersRepository = playerControllersRepository;
        battleEnds = false;
        activePlayers = [.. playerControllersRepository.GetActivePlayers().Where(player => player != Player.Neutral)];

        List<BattleCondition> conditions = [.. Scenes.FindAll<BattleCondition>()];
        // Joins the list before the loop, so it is initialised and subscribed like the scene's own
        // conditions.
        if (conditions.Count == 0 || _isDefaultCondition)
            conditions.Add(Object.Add<DefaultBattleCondition>());
        foreach (var condition in conditions)
        {
            condition.Init(battleState, battleRepository, playerControllersRepository, _onBattleEnd);
            condition.onBattleEvent.Subscribe(OnBattleEvent).AddTo(this);
        }

        // Two sides may fall in the same step and each raise an end, but only the first is
        // announced.
        _onBattleEnd.Take(1).Subscribe(AnnounceEnd).AddTo(this);
        Streams.EveryFixedUpdate.TakeUntil(_onBattleEnd).Subscribe(CountStep).AddTo(this);
    }

    public void OnBattleEvent(BattleConditionEvent e)
    {
        if (!activePlayers.Contains(e.player))
            return;
        if (!e.isWin)
        {
            CheckLoosePlayer(e);
            return;
        }

        // A goal can be reached while rivals still stand, so they are killed before the end is
        // raised.
        foreach (var controller in _playerControllersRepository.GetActiveControllers())
        {
            if (controller.player != e.player && controller.player != Player.Neutral)
                controller.Kill();
        }
        _onBattleEnd.OnNext(e);
    }

    public void CheckLoosePlayer(BattleConditionEvent e)
    {
        var human = _humanPlayerModel.player;
        if (e.player == human)
        {
            _onBattleEnd.OnNext(e);
            return;
        }

        activePlayers.Remove(e.player);
        _playerControllersRepository.GetPlayerController(e.player).Kill();
        // With Player1 as the human against Player2 alone, Player2's loss leaves one side and
        // raises a win for Player1. Against two rivals, the first loss leaves two sides and the
        // battle goes on.
        if (activePlayers.Count <= 1)
            _onBattleEnd.OnNext(
                new BattleConditionEvent(human, activePlayers.Contains(human), e.isDefaultWinCondition)
            );
    }

    public void SetWin(BattleConditionEvent e)
    {
        StopBattle();
        // True only for the human's own win: a rival's win and the human's loss both give false.
        _levelParameters.battleMissionModel.battleRunner.FinalizeBattle(
            e.isWin && e.player == _humanPlayerModel.player
        );
    }

    public void StopBattle()
    {
        // Already true after AnnounceEnd, but a direct call comes without it.
        battleEnds = true;
        pauseController.StopBattle();
        PopupManager.CloseAll();
    }

    /// <summary>Has no effect: a battle cannot be ended by a cheat.</summary>
    public void WinImmediatelyDEBUG() { }

    /// <inheritdoc cref="WinImmediatelyDEBUG"/>
    public void LoseImmediatelyDEBUG() { }

    private void AnnounceEnd(BattleConditionEvent e)
    {
        battleEnds = true;
        this.After(RESULTS_SHOW_DELAY_SEC, () => SetWin(e));
    }

    /// <summary>
    /// Each step is rounded to whole milliseconds, so 0.02 s adds 20 ms. Counting ends with the
    /// decision, so the wait before the results is not included.
    /// </summary>
    private void CountStep(Nothing _) =>
        elapsedTime += TimeSpan.FromMilliseconds(Maths.RoundToInt(Time.FixedDelta * 1000f));
}
