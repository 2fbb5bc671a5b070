/*
 * Moves one list element from a start index to an end index in a timed routine. StartAnimation
 * records the request and runs Animate, which lifts the element out of the content, shrinks a
 * placeholder at the old place and grows another at the new one. ShowTravel then scrolls the list
 * and moves the element between the two in each frame. FinishAnimation is the common end: Animate
 * calls it when time is up, and a caller may call it earlier to jump to the result.
 */
namespace Hexhold.UI;

/// <summary>Shows an element of a scrolling list travelling to a new place, while the list scrolls along.</summary>
public sealed class ScrollElementAnimator : Component
{
    private const float PauseAtStart = 0.5f;

    internal RectObject _rect = null!;
    internal RectObject _content = null!;
    internal RectObject _dragParent = null!;
    internal ScrollView _scrollRect = null!;
    internal float _spacing;
    internal float _animationDuration = 2f;
    internal Ease _scrollEase = Ease.InOutQuad;
    internal Ease _moveEase = Ease.InOutQuad;
    internal float _maxScale = 1.1f;
    internal float _scaleNormTime = 0.5f;
    internal Ease _scaleInEase = Ease.OutQuad;
    internal Ease _scaleOutEase = Ease.OutQuad;

    /// <summary>Opens the gap where the element lands.</summary>
    internal RectObject _increasingHole = null!;

    /// <summary>Closes the gap that the element left.</summary>
    internal RectObject _decreasingHole = null!;
    internal float _holeResizeNormTime = 0.5f;
    internal Ease _holeIncreaseEase = Ease.OutQuad;
    internal Ease _holeDecreaseEase = Ease.OutQuad;

    private int _startElement;
    private int _endElement;
    private RectObject _movableRectTransform = null!;
    private Vector2 _elementSize;
    private Tween? _tweenerHoleIncrease;
    private Tween? _tweenerHoleDecrease;
    private Routine? _animRoutine;

    public void StartAnimation(int startElement, int endElement, RectObject movableRectTransform)
    {
        (_startElement, _endElement, _movableRectTransform) = (startElement, endElement, movableRectTransform);
        // Sizes both holes and gives ViewOnElement its step per index, so it must be set before
        // either is used.
        _elementSize = movableRectTransform.Size;
        PutHolesAway();
        if (startElement != endElement)
            _animRoutine = StartRoutine(Animate());
    }

    public void FinishAnimation()
    {
        if (_animRoutine == null)
            return;
        _animRoutine.Stop();
        _animRoutine = null;
        _tweenerHoleIncrease?.Kill(true);
        _tweenerHoleDecrease?.Kill(true);
        // The holes go last before the element is placed, or they would count in its sibling
        // index.
        PutHolesAway();
        PlaceElement(_endElement);
    }

    /// <summary>Puts the two placeholders for gaps at a place in the list.</summary>
    public void SetSiblingIndexToFictiveElements(int index) =>
        (_decreasingHole.SiblingIndex, _increasingHole.SiblingIndex) = (index, index);

    /// <summary>Scrolls to a possibly fractional index, as far as the content allows.</summary>
    public void ViewOnElement(float index)
    {
        var axis = _scrollRect.Vertical ? 1 : 0;
        var (visible, whole) = (_rect.Size[axis], _content.Size[axis]);
        // With elements of 100, spacing 10, a view of 410 and content of 1000, index 5 gives 110 *
        // 5 - 200 = 350. Index 1 gives -90, raised to 0, and index 8 gives 680, cut to 590. The
        // inner Max keeps the upper bound at 0 when the content is shorter than the view.
        var offset = Maths.Clamp(
            (_elementSize[axis] + _spacing) * index - (visible - _spacing) * 0.5f,
            0f,
            MathF.Max(0f, whole - visible)
        );
        var at = _content.AnchoredPosition;
        _content.AnchoredPosition = _scrollRect.Vertical ? at with { Y = offset } : at with { X = -offset };
    }

    private IEnumerator Animate()
    {
        PlaceElement(_startElement);
        ViewOnElement(_startElement);
        yield return Wait.RealSeconds(PauseAtStart);

        _movableRectTransform.SetParent(_dragParent);
        var resizeTime = _animationDuration * _holeResizeNormTime;
        _tweenerHoleDecrease = Resize(_decreasingHole, _startElement, _elementSize, Vector2.Zero, resizeTime)
            .SetEase(_holeDecreaseEase);
        // The shrinking hole still holds the old place, so a move down the list needs one index
        // more. Moving B from 1 to 2 in A B C D leaves A, hole, C, D; the gap belongs after C, at
        // 3. A move up opens before the old place and needs no shift.
        var landing = _startElement < _endElement ? _endElement + 1 : _endElement;
        // The delay makes the growth end with the travel: at 2 seconds and a share of 0.5, one
        // hole closes in the first second and the other opens in the second.
        _tweenerHoleIncrease = Resize(_increasingHole, landing, Vector2.Zero, _elementSize, resizeTime)
            .SetEase(_holeIncreaseEase)
            .SetDelay(_animationDuration - resizeTime);

        for (var elapsed = 0f; elapsed < _animationDuration; )
        {
            // Capped so that the last frame shows a progress of exactly 1.
            elapsed = MathF.Min(_animationDuration, elapsed + Time.UnscaledDelta);
            ShowTravel(elapsed / _animationDuration);
            yield return null;
        }
        FinishAnimation();
    }

    private void ShowTravel(float progress)
    {
        // The holes change size between frames, so the layout must be current before the content
        // size and hole positions are read.
        Layout.Rebuild(_content);
        ViewOnElement(Maths.LerpUnclamped(_startElement, _endElement, Easing.Evaluate(_scrollEase, progress)));
        _movableRectTransform.Position = Vector3.Lerp(
            _decreasingHole.Position,
            _increasingHole.Position,
            Easing.Evaluate(_moveEase, progress)
        );
        // The scale rises over the first share of the time and falls over the last. With a share
        // of 0.25, progress 0.5 gives 0.5 / 0.25 = 2, capped to 1, so the element stays at full
        // swell in between.
        var swell =
            progress < _scaleNormTime
                ? Easing.Evaluate(_scaleInEase, progress / _scaleNormTime)
                : Easing.Evaluate(_scaleOutEase, MathF.Min(1f, (1f - progress) / _scaleNormTime));
        _movableRectTransform.LocalScale = new Vector3(1f + (_maxScale - 1f) * swell);
    }

    private static Tween Resize(RectObject hole, int index, Vector2 from, Vector2 to, float duration)
    {
        hole.SizeDelta = from;
        hole.SetActive(true);
        hole.SiblingIndex = index;
        return hole.TweenSize(to, duration).SetUnscaled();
    }

    private void PutHolesAway()
    {
        foreach (var hole in new[] { _increasingHole, _decreasingHole })
        {
            hole.SetAsLastSibling();
            hole.SetActive(false);
        }
    }

    private void PlaceElement(int index)
    {
        _movableRectTransform.SetParent(_content, false);
        _movableRectTransform.SiblingIndex = index;
        // Undoes the swell that ShowTravel leaves when a run is ended midway.
        _movableRectTransform.LocalScale = Vector3.One;
        Layout.Rebuild(_content);
    }
}
