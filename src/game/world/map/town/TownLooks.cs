/*
 * Builds the scene objects that stand on the town's plots. Building stacks the picture, its click
 * shape, two glows for an unbuilt plot and a name plate, while Scaffolding makes the frame and
 * smoke of building work. Both end by adding a BuildGraphicTemplate, which carries the parts that
 * other code has to reach.
 */
namespace Hexhold.WorldMap;

/// <summary>How the town's buildings are drawn. Each part's order counts from its plot's, so nearer plots cover farther.</summary>
internal static class TownLooks
{
    private const int OrdersPerUnit = 10;

    public static SceneObject Building(BuildType type, int level)
    {
        var root = new SceneObject("Graphic");
        // Y is negated so that lower plots draw in front: the Castle at Y 5 gets -50 and the
        // Market at Y -10 gets 100. A type without a plot falls back to Y 0, and so to order 0.
        var order = -(int)(TownPlots.Positions.GetValueOrDefault(type).Y * OrdersPerUnit);
        var picture = MapLooks.Picture(type, level);
        var body = root.AddChild("Body").Add(new SpriteRenderer { Sprite = picture, SortingOrder = order });

        // The corners of a picture are empty, and belong to the neighbours.
        var bounds = picture.Bounds;
        var shape = body.Object.Add(new BoxCollider2D { Offset = bounds.Center.XY, Size = bounds.Size.XY * 0.8f });

        body.Object.Add(new TutorMarkedObject { UniqueName = $"Town.{type}" });
        // Only a plot with nothing built on it gets glows. The rays go one order behind the
        // picture and the glow one in front, so for the Castle at -50 they take -51 and -49.
        if (level == 0)
        {
            AddGlow(root, "Light", "ui/rays", 13, order - 1)
                .Object.Add(new Spinner { DegreesPerSecond = Spinner.Slow });
            AddGlow(root, "Color", "ui/glow", 9, order + 1).Alpha = 0.45f;
        }
        var plate = AddNamePlate(root, type, level);
        // Only the picture is in the alpha group, so fading through it leaves the glows and the
        // name plate as they are.
        root.Add(
            new BuildGraphicTemplate
            {
                hudPivot = plate,
                clickCollider = shape,
                alphaGroup = [body],
            }
        );
        return root;
    }

    public static SceneObject Scaffolding()
    {
        var root = new SceneObject("Scaffolding");
        var frame = root.Add(
            new SpriteRenderer
            {
                Sprite = Sprites.Get("town/scaffolding"),
                SortingLayer = SortingLayer.FX,
                SortingOrder = -1,
            }
        );
        SmokePuffs.AddTo(root, facesCamera: false).Object.SetActive(true);
        root.Add(new BuildGraphicTemplate { alphaGroup = [frame] });
        return root;
    }

    /// <summary>
    /// The scale is the wanted width divided by the sprite's own, so size is in world units: a
    /// sprite 6.5 wide asked for size 13 is scaled by 2. The child is added hidden, and nothing in
    /// this class shows it.
    /// </summary>
    private static SpriteRenderer AddGlow(SceneObject root, string name, string spriteName, float size, int order)
    {
        var sprite = Sprites.Get(spriteName);
        var glow = root.AddChild(name).At(0, 1).Hidden();
        glow.LocalScale = new Vector3(size / sprite.WorldSize.X);
        return glow.Add(
            new SpriteRenderer
            {
                Sprite = sprite,
                Color = Theme.Gold,
                SortingOrder = order,
            }
        );
    }

    /// <summary>How far under a plot's centre its yard ends.</summary>
    private static float NameDrop(BuildType type) =>
        type switch
        {
            BuildType.Castle => 4.1f,
            BuildType.Tower => 1.8f,
            _ => 2.7f,
        };

    /// <summary>
    /// The level is written only above 0, and not for the Market or Arsenal. An unbuilt plot shows
    /// its bare name in the dimmer colour, and a type without a definition leaves that name empty.
    /// </summary>
    private static SceneObject AddNamePlate(SceneObject root, BuildType type, int level)
    {
        var name = DataManager.GetBuildBase(type)?.name;
        var hasLevels = level > 0 && type is not (BuildType.Market or BuildType.Arsenal);
        return root.AddChild("Name")
            .At(0, -NameDrop(type))
            .Add(
                new TextRenderer
                {
                    Text = hasLevels ? $"{name} <color=#{Theme.Gold.ToHex()}>{level}</color>" : name ?? "",
                    FontSize = 0.78f,
                    Outline = 0.09f,
                    Color = level > 0 ? Theme.Cream : Theme.Mist,
                    SortingLayer = SortingLayer.UI,
                }
            )
            .Object;
    }
}
