/*
 * Works out how long a side needs at its present rate and counts that time down on a view. Init
 * sets the time and the colours, then Update takes off the frame's time and hands the rest to the
 * view.
 */
namespace Hexhold.BattleInterface;

/// <summary>Counts down the time that a side needs to collect the points it lacks.</summary>
public sealed class WinByTimerUIController : Component
{
    public static readonly Template<WinByTimerUIController> Template = new(Build);

    private WinByTimerUIView _view = null!;
    private float _time;

    protected override void Update() => _view.SetTime(_time -= Time.Delta);

    public void Init(float pointsToWin, float pointsInTime, float seconds, PlayerController controller)
    {
        // For 300 points at 10 per 5 seconds the rate is 2 per second, which gives 150 seconds.
        _time = pointsToWin / (pointsInTime / seconds);
        _view.Init(_time, controller.player == Player.Player1, controller.playerColor, controller.playerColor);
    }

    private static WinByTimerUIController Build()
    {
        var root = new RectObject("WinByTimerUI").Sized(170f, 52f).Anchor(Align.Top).At(0f, -76f);
        return root.Add(new WinByTimerUIController { _view = WinByTimerUIView.AddTo(root) });
    }
}
