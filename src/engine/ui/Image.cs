namespace Hexhold.Engine;

/// <summary>Draws a sprite, or without one a plain rectangle.</summary>
public class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    public ImageType Type { get; set; }

    public FillMethod FillMethod { get; set; }

    public FillOrigin FillOrigin { get; set; }

    public bool FillClockwise { get; set; } = true;

    /// <summary>The share shown by a filled image, 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    } = 1;

    /// <summary>Fits the picture in the middle of the rectangle instead of stretching it.</summary>
    public bool PreserveAspect { get; set; }

    public bool FlipX { get; set; }

    /// <summary>Scales the borders of a sliced picture and the tiles of a tiled one.</summary>
    public float BorderScale { get; set; } = 1;

    /// <summary>Scrolls tiles, in shares of one tile.</summary>
    public Vector2 TileOffset { get; set; }

    /// <summary>Gives the rectangle the sprite's size in pixels.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not null)
            Rect.Size = Sprite.Size;
    }

    public override void Draw(DrawList list)
    {
        var area = Rect.LocalRect;
        if (area.Width <= 0 || area.Height <= 0 || !list.SetPaint(Color, Material))
            return;
        var sprite = Sprite ?? Sprites.White;
        if (PreserveAspect && Sprite is not null)
        {
            var size = sprite.Size * MathF.Min(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
            area = new Rect(area.Center - size / 2, size);
        }
        if (FlipX)
            list.Transform = Matrix4x4.CreateScale(-1, 1, 1, area.Center.ToVector3()) * list.Transform;

        var share = Type == ImageType.Filled ? FillAmount : 1;
        if (Material is { Progress: < 1 and var progress })
            list.AddSwept(sprite, area, progress);
        else if (share < 1 && FillMethod == FillMethod.Radial360)
            list.AddSwept(
                sprite,
                area,
                share,
                FillOrigin switch
                {
                    FillOrigin.Right => 0,
                    FillOrigin.Left => 180,
                    FillOrigin.Bottom => 270,
                    _ => 90,
                },
                FillClockwise
            );
        else if (Type == ImageType.Tiled)
            list.AddTiled(sprite, area, sprite.Size * BorderScale, TileOffset);
        else if (Type != ImageType.Simple && sprite.HasBorder)
            list.AddSliced(sprite, area, BorderScale, Filled(area, share));
        else
            list.AddStretched(sprite, area, Filled(area, share));
    }

    private Rect? Filled(Rect area, float share)
    {
        if (share >= 1)
            return null;
        var size = area.Size * (FillMethod == FillMethod.Horizontal ? new Vector2(share, 1) : new Vector2(1, share));
        return new Rect(FillOrigin is FillOrigin.Right or FillOrigin.Top ? area.Max - size : area.Min, size);
    }
}
