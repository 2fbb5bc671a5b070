/*
 * StartAnimBar stores the maximum and starts Animate, which sets currentValue once a frame; the
 * setter feeds the bar, if the object has one, and onValueChanged. Speed is the share of the way
 * covered per frame, so the time taken depends on the frame rate.
 */
namespace Hexhold.UI;

/// <summary>Runs a bar, or only a value, from one figure to another, a fixed share each frame.</summary>
public sealed class BarAnimator : Component
{
    private const float DEFAULT_ANIMATION_SPEED = 0.01f;
    private const float DEFAULT_MIN_BAR_VALUE = 0f;

    internal UIProgressBar_Old? _bar;

    private float _maxValue;

    public event Action<float>? onValueChanged;

    public float currentValue
    {
        get;
        set
        {
            field = value;
            _bar ??= Object.Get<UIProgressBar_Old>();
            _bar?.SetData(value, DEFAULT_MIN_BAR_VALUE, _maxValue);
            onValueChanged?.Invoke(value);
        }
    }

    public Routine StartAnimBar(
        float from,
        float to,
        float max,
        float delay,
        float speed,
        Action<float>? listener = null
    )
    {
        _maxValue = max;
        onValueChanged += listener;
        // A speed of 0 or less would keep the loop from ending, so it takes the default.
        return StartRoutine(Animate(from, to, delay, speed > 0f ? speed : DEFAULT_ANIMATION_SPEED));
    }

    private IEnumerator Animate(float from, float to, float delay, float speed)
    {
        currentValue = from;
        if (delay > 0f)
            yield return Wait.RealSeconds(delay);
        for (var progress = 0f; progress < 1f; progress += speed)
        {
            currentValue = Maths.Lerp(from, to, progress);
            yield return null;
        }
        // The loop stops short of 1, so the exact end figure is set here.
        currentValue = to;
    }
}
