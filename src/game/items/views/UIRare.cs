/*
 * Draws a percentage as a coloured bar with a label. SetData changes colour and text at once but
 * only stores the target fill, which LateUpdate approaches from the bar's current length.
 */
namespace Hexhold.Items;

/// <summary>The chance of one rareness, as a bar that grows to it.</summary>
public sealed class UIRare : Component
{
    private const float FollowSpeed = 5;

    internal Image _imageLevel = null!;
    internal Label labelValue = null!;

    private float _fill;

    public void SetData(Color color, int value, float fill)
    {
        (_imageLevel.Color, _fill, labelValue.Text) = (color, fill, $"{value} %");
        labelValue.Object.SetActive(value != 0);
    }

    protected override void OnCreate() => _imageLevel.FillAmount = 0;

    /// <summary>
    /// Each frame closes Delta * 5 of the remaining gap: at 0.02 s that is a tenth, so a bar going
    /// from 0 to 0.5 reads 0.05, then 0.095.
    /// </summary>
    protected override void LateUpdate() =>
        _imageLevel.FillAmount = Maths.Lerp(_imageLevel.FillAmount, _fill, Time.Delta * FollowSpeed);
}
