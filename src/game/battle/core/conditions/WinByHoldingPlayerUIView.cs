namespace Hexhold.BattleCore;

/// <summary>One side's bar toward winning by holding the castle.</summary>
public sealed class WinByHoldingPlayerUIView(Player player, Slider progressBar, Label label) : Component
{
    /// <summary>The bar at no points; a little filled, so that its colour tells whose it is.</summary>
    private const float _minDefaultValue = 0.08f;

    public Player Player { get; } = player;
    public RectObject rect => Rect;

    public void SetPoints(int points, int overallPoints)
    {
        var ratio = (float)points / overallPoints;
        progressBar.Value = float.Lerp(_minDefaultValue, 1f, ratio);
        label.Text = $"{(int)(ratio * 100f)}%";
    }
}
