/*
 * Draws a remaining time as minutes and seconds beside an icon on a coloured disc. Init sets the
 * colours and icon and shows the first time; SetTime can then be called every frame, as it
 * rewrites the label only when the whole second changes.
 */
namespace Hexhold.BattleInterface;

/// <summary>The clock under the forces bar, in the colour of the side that wins when it runs out.</summary>
public sealed class WinByTimerUIView : Component
{
    private Label _timerText = null!;
    private Image _background = null!;
    private Image _icon = null!;
    private Image _fill = null!;
    /// <summary>
    /// No clamped time equals -1, so the first SetTime call writes the text even for 0 seconds.
    /// </summary>
    private int _shownSeconds = -1;

    public void Init(float time, bool isAttack, Color backgroundColor, Color fillColor)
    {
        _background.Color = backgroundColor;
        _fill.Color = fillColor;
        _icon.Sprite = Sprites.Get(isAttack ? "icons/clock" : "icons/skull");
        SetTime(time);
    }

    public void SetTime(float time)
    {
        // The fraction is cut off, so 59.9 shows as 59, and a time below 0 shows as 0.
        var seconds = (int)MathF.Max(time, 0f);
        if (seconds != _shownSeconds)
            _timerText.Text = Helper.ConvertDateTo_MMSS(seconds);
        _shownSeconds = seconds;
    }

    internal static WinByTimerUIView AddTo(RectObject root)
    {
        root.AddImage("Plate", "ui/pill").Stretch();
        return root.Add(
            new WinByTimerUIView
            {
                _fill = root.AddImage("Underline", "ui/white").Sized(84f, 4f).At(18f, -14f),
                _background = root.AddIcon("Side", "ui/circle", 46f).At(-58f, 2f),
                _icon = root.AddIcon("Icon", "icons/clock", 38f).At(-58f, 2f),
                _timerText = root.AddValue("Time", "", TextStyle.Light with { Size = 26f }, 100f).At(18f, 4f),
            }
        );
    }
}
