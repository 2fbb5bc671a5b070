/*
 * SetData applies colour and text at once but only stores the fill as a target, and LateUpdate
 * moves the bar towards it frame by frame.
 */
namespace Hexhold.Items;

/// <summary>The chance of one rareness, as a bar that grows to it.</summary>
public sealed class UIRare : Component
{
    private const float FollowSpeed = 5;

    private Image _imageLevel = null!;
    private Label labelValue = null!;

    private float _fill;

    public static UIRare AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Rare", "ui/navy_inset", 80, 140);
        return root.Add(
            new UIRare
            {
                _imageLevel = root.AddImage("Level", "ui/white").Stretch(8).Filled(FillMethod.Vertical),
                labelValue = root.AddValue("Chance", "", TextStyle.LightSmall, 76).Anchor(Align.Top).At(0, -6),
            }
        );
    }

    public void SetData(Color color, int value, float fill)
    {
        (_imageLevel.Color, _fill, labelValue.Text) = (color, fill, $"{value} %");
        labelValue.Object.SetActive(value != 0);
    }

    protected override void OnCreate() => _imageLevel.FillAmount = 0;

    /// <summary>
    /// Each frame closes a share of the remaining gap, so the bar slows as it nears the target. At
    /// 60 frames a second the share is 5/60, about a twelfth.
    /// </summary>
    protected override void LateUpdate() =>
        _imageLevel.FillAmount = Maths.Lerp(_imageLevel.FillAmount, _fill, Time.Delta * FollowSpeed);
}
