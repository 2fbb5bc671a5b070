/*
 * Writes a number into the label on its own object and switches that label between an activated
 * and a deactivated look.
 */
namespace Hexhold.BattleInterface;

/// <summary>The label of a crown: the points that earn it.</summary>
public sealed class CrownPointsView : Component
{
    public Color activatedTextColor = Theme.Gold;
    public Color deactivatedTextColor = Theme.Mist;

    /// <summary>
    /// Looked up on first use and then kept, so the object must already carry a Label by the first
    /// call.
    /// </summary>
    private Label Label => field ??= Object.Require<Label>();

    public void SetPoints(int points) => Label.Text = points.ToString();

    public void Activate() => (Label.Color, Label.Weight) = (activatedTextColor, FontWeight.Bold);

    public void Deactivate() => (Label.Color, Label.Weight) = (deactivatedTextColor, FontWeight.Regular);
}
