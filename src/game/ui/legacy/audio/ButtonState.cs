namespace Hexhold.UI;

/// <summary>Which of its two sounds a <see cref="ButtonStateSound"/> plays.</summary>
public enum ButtonState
{
    Enabled,
    Disabled,
}
