/*
 * Builds the aiming area in code: a coloured disc, an optional pair of runes, and the components
 * that place it, fade it and lift the fog. The overload by ability type picks radius, colour and
 * options, the other takes them directly, and both lead to Build. Everything starts transparent
 * and is shown later by the area's own fades.
 */
namespace Hexhold.BattleInterface;

public sealed partial class AbilitySelectionArea
{
    public static Template<AbilitySelectionArea> TemplateFor(AbilityType type) =>
        type switch
        {
            AbilityType.Mercenaries => TemplateFor(2f, Color.Hex("#4aa0ff"), keepsToGround: true),
            AbilityType.Hero => TemplateFor(2f, Theme.Gold, keepsToGround: true, hasRunes: true),
            AbilityType.Arrows => TemplateFor(AbilityTemplates.VolleyRadius, Theme.Cream),
            _ => TemplateFor(3f, Color.Hex("#ff8a3c")),
        };

    /// <summary>An area of any size and colour. One that keeps to the ground stays where units can stand.</summary>
    public static Template<AbilitySelectionArea> TemplateFor(
        float radius,
        Color color,
        bool keepsToGround = false,
        bool hasRunes = false
    ) => new(() => Build(radius, color, keepsToGround, hasRunes));

    private static AbilitySelectionArea Build(float radius, Color color, bool keepsToGround, bool hasRunes)
    {
        var root = new SceneObject("AimingArea");
        var disc = AddDisc(root, "Area", "ui/aim_area", radius, color, 2);
        disc.Object.Add<ColorSpriteAdapter>();
        // The agent is added only for areas that keep to the ground, and before the
        // MovablePositionSelector below; the others get a SimplePositionSelector and no agent.
        if (keepsToGround)
            root.Add<NavMeshAgent2D>();

        // FadeIn hides the area and FadeOut shows it, so the disc takes 0.5 seconds to vanish and
        // 0.15 to appear.
        var area = new AbilitySelectionArea
        {
            fadeInDurationSeconds = 0.5f,
            fadeOutDurationSeconds = 0.15f,
            fadeDecorator = disc.Object.Add<FadeDecorator>(),
            pathFolower = keepsToGround ? root.Add<MovablePositionSelector>() : root.Add<SimplePositionSelector>(),
            _fogOfWarAreaEraser = root.Add(
                new FogOfWarAreaEraser { _ellipseArea = root.Add(new EllipseArea { Radius = radius }) }
            ),
            _bottomRune = hasRunes ? AddDisc(root, "Glow", "ui/glow", radius * 1.3f, Color.Clear, 1) : null,
            _topRune = hasRunes ? AddDisc(root, "Rune", "ui/aim_rune", radius * 0.8f, Color.Clear, 3) : null,
        };
        // Comes after the discs, because it collects the renderers that exist at this moment; one
        // added later would not change layer with the rest.
        area._sortingLayerChanger = root.Add(
            new SortingLayerChanger
            {
                _renderers = [.. root.GetAllInChildren<Renderer>(true)],
                _sortingLayer = SortingLayer.UI,
            }
        );
        return root.Add(area);
    }

    private static SpriteRenderer AddDisc(
        SceneObject root,
        string name,
        string spriteName,
        float radius,
        Color color,
        int order
    )
    {
        var sprite = Sprites.Get(spriteName);
        var disc = root.AddChild(name);
        // Fits the sprite's width to the diameter: a sprite 4 units wide needs a scale of 1 for
        // radius 2. The height is also divided by the aspect ratio of EllipseArea, so the drawn
        // disc has the proportions of an ellipse.
        var scale = 2f * radius / sprite.WorldSize.X;
        disc.LocalScale = new Vector3(scale, scale / EllipseArea.AspectRatio, 1f);
        // Alpha is forced to 0 whatever colour is passed. The orders 1, 2 and 3 become -99, -98
        // and -97, so the glow lies under the disc and the rune above it.
        return disc.Add(
            new SpriteRenderer
            {
                Sprite = sprite,
                Color = color.WithAlpha(0f),
                SortingLayer = SortingLayer.Shadows,
                SortingOrder = order - 100,
            }
        );
    }
}
