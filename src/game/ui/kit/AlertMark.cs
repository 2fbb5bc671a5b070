namespace Hexhold.UI;

/// <summary>A red mark on a control's corner that shows while something waits behind the control.</summary>
public sealed class AlertMark : Component
{
    /// <summary>The question may be a dear one, so it is not asked every frame.</summary>
    private const float CheckSeconds = 0.5f;

    private SceneObject _mark = null!;
    private Func<bool> _isDue = null!;
    private float _nextCheck;

    public static void AddTo(RectObject control, Func<bool> isDue)
    {
        var mark = control.AddImage("Alert", "ui/badge_alert").Anchor(Align.TopRight).At(4, 6).Hidden().Rect;
        mark.AddValue("Mark", "!", TextStyle.Light, 30);
        control.Add(new AlertMark { _mark = mark, _isDue = isDue });
    }

    protected override void LateUpdate()
    {
        if (Time.Unscaled < _nextCheck)
            return;
        _nextCheck = Time.Unscaled + CheckSeconds;
        _mark.SetActive(_isDue());
    }
}
