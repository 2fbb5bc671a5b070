/*
 * Keeps a score per active side and turns it into battle results. Init fills the scores, passes
 * itself as observer to the emitters found in the scene and then sets up the matching UI. From
 * there OnNext drives the rest: it moves a score, refreshes the bar if there is one and raises
 * _onBattleEvent when a limit is reached.
 */
namespace Hexhold.BattleCore;

/// <summary>Each side has a score fed by the scene's emitters: reaching the target wins, falling to zero loses.</summary>
public sealed class WinByPointsCondition : BattleCondition, IObserver<PointEventInfo>
{
    public const string TimerPath = "Prefabs/UI/WinByTimerUI";
    public const string HoldingPath = "Prefabs/UI/WinByHoldingUI";
    public const string CanvasName = "ResponsiveUICanvas";

    private int _pointsToWin = 100;
    /// <summary>
    /// One point above defeat: unless Set chose another start, a single event of -1 gives 1 - 1 = 0
    /// and loses.
    /// </summary>
    private int _startPoints = 1;
    private Dictionary<Player, int> _points = [];
    private WinByHoldingUIController? _winByHoldingUiController;

    public void Set(int pointsToWin, int startPoints) => (_pointsToWin, _startPoints) = (pointsToWin, startPoints);

    public override void Init(
        BattleState battleState,
        BattleRepository battleRepository,
        PlayerControllersRepository playerControllersRepository,
        Observable<BattleConditionEvent> onBattleEnd
    )
    {
        // The scores have to exist before the emitters start, because OnNext drops events for a
        // side without an entry, as it does for Neutral.
        _points = playerControllersRepository
            .GetActivePlayers()
            .Where(player => player != Player.Neutral)
            .ToDictionary(player => player, _ => _startPoints);
        foreach (var emitter in Scenes.FindAll<PointsEmitter>())
            emitter.Init(this, onBattleEnd);
        InitUI(playerControllersRepository);
    }

    public void OnNext(PointEventInfo info)
    {
        if (!_points.TryGetValue(info.player, out var score))
            return;

        // Holds the score within 0 and _pointsToWin, so the tests below meet exact limits: with a
        // target of 100, 98 + 5 becomes 100 and 2 - 5 becomes 0.
        _points[info.player] = score = Math.Max(0, Math.Min(score + info.addedPoints, _pointsToWin));
        _winByHoldingUiController?.SetPoints(info.player, score, _pointsToWin);
        if (score >= _pointsToWin || score == 0)
            _onBattleEvent.OnNext(
                new BattleConditionEvent(info.player, score >= _pointsToWin, isDefaultWinCondition: false)
            );
    }

    public void OnError(Exception error) { }

    public void OnCompleted() { }

    public void InitUI(PlayerControllersRepository playerControllersRepository)
    {
        // A clock rules out the bars: if both kinds of emitter exist, only the timer is shown and
        // _winByHoldingUiController stays null.
        if (Get<PointsAddInTimeEmitter>() is { } clock)
        {
            var controller = playerControllersRepository.GetPlayerController(clock.Player);
            Show<WinByTimerUIController>(TimerPath)
                .Init(_pointsToWin - _startPoints, clock.Amount, clock.Seconds, controller);
        }
        else if (Scenes.Find<HoldingCombatUnitEmitter>() != null)
        {
            _winByHoldingUiController = Show<WinByHoldingUIController>(HoldingPath);
            _winByHoldingUiController.Init(playerControllersRepository);
            foreach (var (player, score) in _points)
                _winByHoldingUiController.SetPoints(player, Math.Min(score, 0), _pointsToWin);
        }
    }

    private static T Show<T>(string path)
        where T : Component => BattleTemplates.Load<T>(path).Instantiate(Scenes.Find(CanvasName));
}
