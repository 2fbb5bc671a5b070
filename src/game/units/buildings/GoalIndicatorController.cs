/*
 * Shows the indicator in a side's colour and later fades it out. Init must supply the graphics
 * first; it can also show the indicator at once and start a routine that hides it. Show and Hide
 * share one fade tween, and each stops the previous one.
 */
namespace Hexhold.Units;

/// <summary>An arrow and a ring that point a building out: as a goal, or as a place to drop a pocket squad.</summary>
public sealed class GoalIndicatorController : Component
{
    private const float FadeSeconds = 0.5f;

    internal SpriteRenderer _arrow = null!;
    internal SpriteRenderer _frame = null!;
    internal float _animationTime = 3;
    private BattleGraphicsRepository? _graphics;
    private Tween? _fade;

    public void Init(BattleGraphicsRepository graphics, PlayerController? controller, bool showImmediate)
    {
        if (controller is null)
            Log.Error("Controller null!");
        // Stored even without a controller, so a later Show still works.
        _graphics = graphics;
        if (!showImmediate || controller is null)
            return;

        Show(controller.player);
        StartRoutine(HideLater());
    }

    public void Show(Player player)
    {
        if (_graphics is null)
            return;

        // A running fade or a waiting HideLater would otherwise switch off the indicator that is
        // now being shown.
        _fade?.Kill();
        StopAllRoutines();
        SetupColors(_graphics, player);
        Object.SetActive(true);
    }

    public void Hide()
    {
        if (!IsActiveAndEnabled)
            return;

        _fade?.Kill();
        // Starts from the present alpha, so a repeated Hide does not flash back to full strength.
        _fade = Tween
            .Value(_frame.Color.A, 0, FadeSeconds, SetAlpha)
            .SetUnscaled()
            .BindTo(this)
            .OnComplete(() => Object.SetActive(false));
    }

    private void SetupColors(BattleGraphicsRepository graphics, Player player) =>
        _arrow.Color = _frame.Color = graphics.buildingHUD.GetGoalIndicatorColor(player);

    private void SetAlpha(float alpha) => _arrow.Color = _frame.Color = _frame.Color.WithAlpha(alpha);

    /// <summary>
    /// Waits in real time; with the default 3 seconds and the 0.5 second fade, the indicator is
    /// gone after about 3.5.
    /// </summary>
    private IEnumerator HideLater()
    {
        yield return Wait.RealSeconds(_animationTime);
        Hide();
    }
}
