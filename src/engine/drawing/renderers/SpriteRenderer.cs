namespace Hexhold.Engine;

/// <summary>Draws one sprite in its object's x-y plane, with the pivot at the object.</summary>
public class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public SpriteDrawMode DrawMode { get; set; }

    /// <summary>In world units, for the sliced and tiled modes.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Scrolls tiles, in shares of one tile.</summary>
    public Vector2 TileOffset { get; set; }

    /// <summary>Faces the camera whatever the object's rotation.</summary>
    public bool Billboard { get; set; }

    /// <summary>Limits a simple sprite to a rectangle of the world.</summary>
    public SpriteMask? Mask { get; set; }

    public override Bounds Bounds =>
        Sprite is null ? base.Bounds : Bounds.Around(AreaOf(Sprite), Flipped(Object.ToWorld));

    public override void Draw(DrawList list, Camera camera)
    {
        if (Sprite is not { } sprite || !list.SetPaint(Color, Material))
            return;
        Place(list, camera, Billboard);
        list.Transform = Flipped(list.Transform);
        var area = AreaOf(sprite);
        if (!camera.Sees(Bounds.Around(area, list.Transform)))
            return;

        if (DrawMode == SpriteDrawMode.Tiled)
            list.AddTiled(sprite, area, sprite.WorldSize, TileOffset);
        else if (DrawMode == SpriteDrawMode.Sliced && sprite.HasBorder)
            list.AddSliced(sprite, area, 1 / sprite.PixelsPerUnit);
        else if (Material is { Progress: < 1 and var progress })
            list.AddSwept(sprite, area, progress);
        else
            list.AddStretched(sprite, area, Mask?.AreaIn(Object));
    }

    private Rect AreaOf(Sprite sprite)
    {
        var size = DrawMode == SpriteDrawMode.Simple ? sprite.WorldSize : Size;
        return new Rect(-sprite.Pivot * size, size);
    }

    private Matrix4x4 Flipped(Matrix4x4 pose)
    {
        if (FlipX)
            pose.X = -pose.X;
        if (FlipY)
            pose.Y = -pose.Y;
        return pose;
    }
}
