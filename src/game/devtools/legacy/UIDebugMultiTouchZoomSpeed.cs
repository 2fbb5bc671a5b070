/*
 * Puts a minus and a plus button around a number. The buttons change the speed in the context's
 * cameraman, and Update reads it back from there, so the label also follows changes made
 * elsewhere.
 */
namespace Hexhold.DevTools;

/// <summary>Shows and changes how fast a pinch zooms the campaign map. No scene of the game holds it.</summary>
public sealed class UIDebugMultiTouchZoomSpeed : Component
{
    private const float Step = 1f;

    private CampaignMapContext _context = null!;
    private Label _speedText = null!;
    /// <summary>
    /// Null until the first Update, and null differs from any number, so even a speed of 0 gets
    /// written once.
    /// </summary>
    private float? _shownSpeed;

    public static UIDebugMultiTouchZoomSpeed Build(CampaignMapContext context)
    {
        var root = new RectObject("ZoomSpeed").Sized(320f, 100f);
        root.AddImage("Frame", "ui/navy").Stretch().RaycastTarget = true;
        var overlay = root.Add(
            new UIDebugMultiTouchZoomSpeed
            {
                _context = context,
                _speedText = root.AddValue("Speed", "", TextStyle.Button, 130f),
            }
        );
        root.AddRoundButton("Slower", "icons/minus", () => overlay.AddSpeed(-Step), 72f).At(-108f, 0f);
        root.AddRoundButton("Faster", "icons/plus", () => overlay.AddSpeed(Step), 72f).At(108f, 0f);
        return overlay;
    }

    public void AddSpeed(float delta) => _context.cameraman.AddMultiTouchZoomSpeed(delta);

    protected override void Update()
    {
        var speed = _context.cameraman.GetMultiTouchZoomSpeed();
        // Compares the exact speed, though the label shows it rounded to a whole number.
        if (speed != _shownSpeed)
            (_shownSpeed, _speedText.Text) = (speed, $"{speed:F0}");
    }
}
