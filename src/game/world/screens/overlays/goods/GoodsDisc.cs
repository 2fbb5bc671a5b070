/*
 * Switches one badge between four looks: Show turns on the one background that matches, and sets
 * the icon, ring, shine and amount in the same call.
 */
namespace Hexhold.WorldScreens;

/// <summary>A round badge of one kind of goods, ringed by how much of it there is.</summary>
public sealed partial class GoodsDisc : Component
{
    private Image _icon = null!;
    private Image _progressImage = null!;
    private SceneObject _default = null!;
    private SceneObject _warning = null!;
    private SceneObject _normal = null!;
    private SceneObject _complete = null!;
    private SceneObject _shine = null!;

    public enum Look
    {
        Default,
        Warning,
        Normal,
        Complete,
    }

    public Label Amount { get; private set; } = null!;

    /// <summary>
    /// Fill is a share of the ring: a marker holding 2 of 5 passes 0.4. Omitting fill and shines
    /// clears both, so nothing lingers from an earlier call.
    /// </summary>
    public void Show(Sprite? icon, Look look, string amount, float fill = 0, bool shines = false)
    {
        _icon.Sprite = icon;
        _default.SetActive(look == Look.Default);
        _warning.SetActive(look == Look.Warning);
        _normal.SetActive(look == Look.Normal);
        _complete.SetActive(look == Look.Complete);
        _shine.SetActive(shines);
        _progressImage.FillAmount = fill;
        Amount.Text = amount;
    }
}
