namespace Hexhold.UI;

/// <summary>The colours that buttons, ribbons and bars come in.</summary>
public enum UIColor
{
    Gray,
    White,
    Green,
    Blue,
    Purple,
    Orange,
    Yellow,
    Red,
}
