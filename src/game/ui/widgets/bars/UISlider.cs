namespace Hexhold.UI;

/// <summary>A slider that the player sets.</summary>
public sealed class UISlider : ColoredSlider
{
    protected override void Update() => value = _slider.Value;
}
