/*
 * Draws one place with two images: the indicator for the present fill and a shell that keeps the
 * old fill while it fades. SetIndicator sets the state and may start Fade, and SetProgress updates
 * the refill between such changes. Both write through Fill, whose visibility flag tells the next
 * SetIndicator whether there was something to fade.
 */
namespace Hexhold.BattleInterface;

/// <summary>One point of stamina: full, refilling or empty. A spent point leaves a shell that fades.</summary>
public sealed class StaminaPlaceView : Component
{
    private const float FadeStep = 0.02f;

    private readonly Color _normalColor = Theme.Gold;
    private readonly Color _produceColor = Color.Hex("#a98a45");
    private readonly Color _fadeColor = Color.White;
    private readonly float _speed = 0.1f;
    private Image _indicator = null!;
    private Image _shellIndicator = null!;
    private Routine? _fade;

    public void SetIndicator(bool active, float balance)
    {
        // Read before Fill overwrites them, since the shell needs the old state.
        var (wasShown, oldFill) = (_indicator.Enabled, _indicator.FillAmount);
        // A place that was empty and stays empty is left alone, so a fade already running on it
        // can finish.
        if (!active && balance <= 0f && !wasShown)
            return;
        _fade?.Stop();
        Fill(active ? 1f : balance, active ? _normalColor : _produceColor);
        // The shell appears when a visible place is no longer active, at the amount it had before.
        _shellIndicator.Enabled = !active && wasShown;
        if (!_shellIndicator.Enabled)
            return;
        _shellIndicator.FillAmount = oldFill;
        _fade = StartRoutine(Fade());
    }

    public void SetProgress(float progress)
    {
        // Progress is ignored while the shell fades; the next call after that shows the current
        // amount.
        if (_fade is not { IsRunning: true })
            Fill(progress, _produceColor);
    }

    public void SetAlpha(float alpha) => _shellIndicator.Color = _fadeColor.WithAlpha(alpha);

    public IEnumerator Fade()
    {
        // Opacity falls by 0.1 every 0.02 seconds, so the fade lasts about a fifth of a second.
        for (var progress = 0f; progress <= 1f; progress += _speed)
        {
            SetAlpha(1f - progress);
            yield return Wait.Seconds(FadeStep);
        }
        _shellIndicator.Enabled = false;
    }

    internal static StaminaPlaceView AddTo(RectObject row, float width)
    {
        var place = row.AddPanel("Place", "ui/bar", width, row.SizeDelta.Y + 4f);
        Image AddFill(string name)
        {
            var fill = place.AddImage(name, "ui/fill_white").Stretch(3f).Filled(FillMethod.Horizontal);
            fill.Enabled = false;
            return fill;
        }

        // The shell is added second and therefore lies over the fill.
        return place.Add(new StaminaPlaceView { _indicator = AddFill("Fill"), _shellIndicator = AddFill("Shell") });
    }

    private void Fill(float amount, Color color)
    {
        _indicator.Enabled = amount > 0f;
        _indicator.FillAmount = amount;
        _indicator.Color = color;
    }
}
