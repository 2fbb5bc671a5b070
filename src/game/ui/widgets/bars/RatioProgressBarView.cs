namespace Hexhold.UI;

/// <summary>The number on one side of a bar that compares two forces.</summary>
public sealed class RatioProgressBarView : Component
{
    public Label pointsCount = null!;

    private int? _shown;

    public void SetUnitsCount(int points)
    {
        if (points != _shown)
            pointsCount.Text = points.ToString();
        _shown = points;
    }
}
