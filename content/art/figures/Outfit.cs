namespace Hexhold.Art;

/// <summary>
/// The pieces of a two-legged figure, 36 units tall. Torso and cape are drawn in place, the head round its centre, and
/// the weapon from the hand: pointing up, or for a bow to the right.
/// </summary>
internal sealed record Outfit(Drawing Torso, Drawing Head, Drawing Weapon, Grip Grip)
{
    public Drawing Headgear { get; init; } = Drawing.Empty;

    /// <summary>Held in the far hand, round its centre.</summary>
    public Drawing Shield { get; init; } = Drawing.Empty;

    /// <summary>A cape or quiver: behind the figure, and over it when seen from the back.</summary>
    public Drawing Burden { get; init; } = Drawing.Empty;

    /// <summary>Laid over the weapon arm's shoulder.</summary>
    public Drawing Pauldron { get; init; } = Drawing.Empty;

    public Color Sleeve { get; init; } = Steel;

    public Color Hand { get; init; } = Skin;

    public Color Legs { get; init; } = "#6b4a3a";

    /// <summary>The thickness of the limbs, where 1 is a soldier's.</summary>
    public double Build { get; init; } = 1;

    public double HeadSize { get; init; } = 1;
}
