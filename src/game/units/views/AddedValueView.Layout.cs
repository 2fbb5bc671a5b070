/*
 * Builds the floating number's object and the "Float" animation that Create plays: a rise of 0.8
 * seconds that disposes of the view at its end. The animation moves and scales the label, not the
 * root, which stays where Create put it.
 */
namespace Hexhold.Units;

public sealed partial class AddedValueView
{
    private const float FlightSeconds = 0.8f;
    private const float Rise = 76;

    public static readonly Template<AddedValueView> Template = new(Build);

    private static AddedValueView Build()
    {
        var root = new RectObject("AddedValue");
        var label = root.AddLabel("Value", "", 29).Sized(120, 36);
        label.Outline = 3;
        var view = root.Add(
            new AddedValueView
            {
                _valueText = label.Object.Add<CanvasTextAdapter>(),
                _colorAdapter = label.Object.Add<ColorCanvasText>(),
                _animator = root.Add<Animator>(),
                _animationName = "Float",
            }
        );

        // All rise at one steady pace, so numbers that start apart stay apart.
        Action<float> show = progress =>
        {
            label.Rect.AnchoredPosition = new Vector2(0, Rise * progress);
            // Grows from half size to full by progress 0.1, holds, then shrinks from 0.8 on; at
            // 0.9 the scale is 5 * 0.1 = 0.5.
            label.Object.LocalScale = Vector3.One * Math.Min(1, Math.Min(0.5f + progress * 5, (1 - progress) * 5));
        };
        Tween<float>? flight = null;
        view._animator.AddState(
            "Float",
            () =>
            {
                // A reused view still has the raised, zero-scale label of its last flight, so the
                // start pose is set first.
                show(0);
                flight ??= KeptTween.Progress(view, show).SetEase(Ease.Linear).OnComplete(view.Dispose);
                flight.Run(0, 1, FlightSeconds);

                // The animator would kill a tween of its own on the next play.
                return null;
            }
        );
        return view;
    }
}
