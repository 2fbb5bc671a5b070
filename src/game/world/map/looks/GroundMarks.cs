namespace Hexhold.WorldMap;

/// <summary>Marks that lie flat on the map.</summary>
public static class GroundMarks
{
    public const string Outline = "world/hex_outline";
    public const string Fill = "world/hex_fill";

    /// <summary>A hex, filled faintly and outlined; a higher order lies on top.</summary>
    public static QuadRenderer AddHexMark(
        this SceneObject parent,
        string name,
        Color color,
        int order,
        float fill = 0.3f
    )
    {
        var mark = parent.AddGroundLayer(name, order);
        mark.AddGround(Sprites.Get(Fill), Vector3.Zero, 1, Color.White.WithAlpha(fill));
        mark.AddGround(Sprites.Get(Outline), Vector3.Zero);
        mark.Color = color;
        return mark;
    }

    public static QuadRenderer AddGroundLayer(this SceneObject parent, string name, int order) =>
        parent.AddChild(name).Add(new QuadRenderer { SortingLayer = SortingLayer.Shadows, SortingOrder = order });

    /// <summary>A rune for a <see cref="TurningMark"/>, which lays it flat.</summary>
    public static SpriteRenderer AddRune(this SceneObject parent, string name, float scale)
    {
        var rune = parent.AddChild(name);
        rune.LocalScale = new Vector3(scale);
        return rune.Add(
            new SpriteRenderer
            {
                Sprite = Sprites.Get("world/rune"),
                SortingLayer = SortingLayer.Shadows,
                SortingOrder = 6,
            }
        );
    }
}
