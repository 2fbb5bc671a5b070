namespace Hexhold.BattleInterface;

/// <summary>Slows the battle down for as long as it is held.</summary>
public sealed class SlowdownButton : Component, IPointerDownHandler, IPointerUpHandler
{
    private static SlowdownButton? _held;

    public Image ButtonImage = null!;
    public Color SlowdownColor = Color.Red;
    public float Slowdown = 0.2f;

    private float _initialTimescale;
    private Color _initialColor;

    /// <summary>
    /// Ends a slow-down. Whoever pauses or stops the battle calls this first, and so saves the true time scale.
    /// </summary>
    public static void Release() => _held?.EnableSlowDown(false);

    protected override void OnApplicationFocus(bool hasFocus) => EnableSlowDown(false);

    protected override void OnDestroy() => EnableSlowDown(false);

    public void OnPointerDown(PointerEvent e) => EnableSlowDown(Time.Scale > 0f);

    public void OnPointerUp(PointerEvent e) => EnableSlowDown(false);

    public void EnableSlowDown(bool enable)
    {
        if (enable == (_held == this))
            return;
        if (enable)
            (_initialTimescale, _initialColor) = (Time.Scale, ButtonImage.Color);
        _held = enable ? this : null;
        Time.Scale = enable ? _initialTimescale * Slowdown : _initialTimescale;
        ButtonImage.Color = enable ? SlowdownColor : _initialColor;
    }

    internal static SlowdownButton AddTo(RectObject hud)
    {
        var button = hud.AddRoundButton("Slowdown", "icons/clock", null, 76f, key: "Battle.Slowdown");
        button.Label.Sized(190f, 30f).At(0f, -48f);
        return button.Object.Add(new SlowdownButton { ButtonImage = button.Background, SlowdownColor = Theme.Gold });
    }
}
