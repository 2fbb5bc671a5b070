/*
 * Moves both cards symmetrically from StartOffset to RatingKit.CardOffset and calls _onCompleted
 * when the progress reaches 1.
 */
namespace Hexhold.Rating;

/// <summary>Brings two cards in from the sides of the screen, on real time.</summary>
public sealed class VersusIntro : Component
{
    private const float Seconds = 0.9f;
    private const float StartOffset = 1250;

    public float AnimSpeed = 1;

    internal RectObject _left = null!;
    internal RectObject _right = null!;
    internal Action _onCompleted = null!;
    private float _progress;

    protected override void OnEnable() => Place();

    protected override void Update()
    {
        // Capped at 1, so the equality test below is met exactly. An AnimSpeed of 2 halves the 0.9
        // seconds to 0.45.
        _progress = MathF.Min(1, _progress + Time.UnscaledDelta * AnimSpeed / Seconds);
        Place();
        if (_progress == 1)
            _onCompleted();
    }

    private void Place()
    {
        // OutBack overshoots its end, which a clamped lerp would cut off.
        var offset = Maths.LerpUnclamped(StartOffset, RatingKit.CardOffset, Easing.Evaluate(Ease.OutBack, _progress));
        _left.AnchoredPosition = _left.AnchoredPosition with { X = -offset };
        _right.AnchoredPosition = _right.AnchoredPosition with { X = offset };
    }
}
