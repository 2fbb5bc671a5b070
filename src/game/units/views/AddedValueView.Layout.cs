namespace Hexhold.Units;

public sealed partial class AddedValueView
{
    private const float FlightSeconds = 0.8f;
    private const float Rise = 70;
    private const float Scatter = 55;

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

        // Numbers fan out, so that a flurry of blows stays readable.
        var drift = Vector2.Zero;
        Action<float> show = progress =>
        {
            var risen = Easing.Evaluate(Ease.OutCubic, progress);
            label.Rect.AnchoredPosition = drift * (0.3f + 0.7f * risen);
            label.Object.LocalScale = Vector3.One * Math.Min(1, Math.Min(0.5f + progress * 5, (1 - progress) * 5));
        };
        Tween<float>? flight = null;
        view._animator.AddState(
            "Float",
            () =>
            {
                drift = new Vector2(Rng.Range(-Scatter, Scatter), Rng.Range(Rise / 4, Rise));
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
