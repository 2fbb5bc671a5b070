namespace Hexhold.Engine;

/// <summary>Fits a sprite to a rectangle under the list's transform: stretched, sliced, tiled or swept.</summary>
public static class SpriteShapes
{
    private const int MostTiles = 512;

    extension(DrawList list)
    {
        /// <summary>Stretches the whole picture over the area; only what lies in <paramref name="crop"/> is drawn.</summary>
        public void AddStretched(Sprite sprite, Rect area, Rect? crop = null) =>
            AddCropped(list, sprite.Texture, PaintedIn(sprite, area), sprite.Uv, crop);

        /// <summary>Stretches the middle and keeps the borders, which shrink only when the area is too small for them.</summary>
        public void AddSliced(Sprite sprite, Rect area, float borderScale, Rect? crop = null)
        {
            var border = sprite.Border;
            var fit = area.Size / Vector2.Max(border.Total, new Vector2(1e-3f));
            var scale = MathF.Min(borderScale, MathF.Min(fit.X, fit.Y));
            // A sprite that stretches one way only keeps the shape of its end caps.
            if (border.Total.Y == 0)
                scale = MathF.Min(area.Height / sprite.Size.Y, fit.X);
            ReadOnlySpan<float> xs =
            [
                area.X,
                area.X + border.Left * scale,
                area.XMax - border.Right * scale,
                area.XMax,
            ];
            ReadOnlySpan<float> ys =
            [
                area.Y,
                area.Y + border.Bottom * scale,
                area.YMax - border.Top * scale,
                area.YMax,
            ];
            ReadOnlySpan<float> us = [0, border.Left / sprite.Size.X, 1 - border.Right / sprite.Size.X, 1];
            ReadOnlySpan<float> vs = [0, border.Bottom / sprite.Size.Y, 1 - border.Top / sprite.Size.Y, 1];
            for (var row = 0; row < 3; row++)
            {
                for (var column = 0; column < 3; column++)
                {
                    var cell = new Rect(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]);
                    var from = sprite.Uv.PointAt(new Vector2(us[column], vs[row]));
                    var to = sprite.Uv.PointAt(new Vector2(us[column + 1], vs[row + 1]));
                    AddCropped(list, sprite.Texture, cell, new Rect(from, to - from), crop);
                }
            }
        }

        /// <summary>Repeats the picture from the area's bottom-left corner, shifted by a share of a tile.</summary>
        public void AddTiled(Sprite sprite, Rect area, Vector2 tileSize, Vector2 shift = default)
        {
            var start = area.Min - tileSize * new Vector2(Maths.Repeat(shift.X, 1), Maths.Repeat(shift.Y, 1));
            var counts = Vector2.Min((area.Max - start) / tileSize, new Vector2(MostTiles));
            for (var row = 0; row < counts.Y; row++)
            {
                for (var column = 0; column < counts.X; column++)
                    list.AddStretched(sprite, new Rect(start + tileSize * new Vector2(column, row), tileSize), area);
            }
        }

        /// <summary>Draws the share of the picture that a hand sweeps about its centre, from an angle that is a multiple of 90.</summary>
        public void AddSwept(Sprite sprite, Rect area, float share, float startAngle = 90, bool clockwise = true)
        {
            var painted = PaintedIn(sprite, area);
            var turn = clockwise ? -90 : 90;
            for (var quarter = 0; quarter < 4 && quarter < share * 4; quarter++)
            {
                var from = startAngle + turn * quarter;
                var corner = (Maths.Direction(from) + Maths.Direction(from + turn)) * area.Size / 2;
                var part = Rect.Between(area.Center, area.Center + corner).Intersection(painted);
                var hand = Maths.Direction(from + turn * MathF.Min(1, share * 4 - quarter)) * area.Size;
                if (part is { Width: > 0, Height: > 0 })
                    AddBehindHand(list, sprite, painted, part, area.Center, hand.Rotated(-turn));
            }
        }
    }

    private static Rect PaintedIn(Sprite sprite, Rect area)
    {
        var scale = area.Size / sprite.Size;
        return new Rect(area.Min + (sprite.Painted.Min - sprite.Frame.Min) * scale, sprite.Painted.Size * scale);
    }

    private static void AddCropped(DrawList list, Texture texture, Rect rect, Rect uv, Rect? crop)
    {
        var shown = crop?.Intersection(rect) ?? rect;
        if (shown is { Width: > 0, Height: > 0 })
            list.AddRect(
                texture,
                shown,
                new Rect(uv.PointAt((shown.Min - rect.Min) / rect.Size), uv.Size * shown.Size / rect.Size)
            );
    }

    /// <summary>Draws what is left of a rectangle on the side of a line through the centre that a normal points to.</summary>
    private static void AddBehindHand(
        DrawList list,
        Sprite sprite,
        Rect painted,
        Rect part,
        Vector2 centre,
        Vector2 normal
    )
    {
        ReadOnlySpan<Vector2> outline = [part.Min, new(part.X, part.YMax), part.Max, new(part.XMax, part.Y)];
        Span<Vector2> kept = stackalloc Vector2[8];
        var count = 0;
        for (var i = 0; i < 4; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % 4]);
            var (sideA, sideB) = (Vector2.Dot(a - centre, normal), Vector2.Dot(b - centre, normal));
            if (sideA >= 0)
                kept[count++] = a;
            if (sideA >= 0 != sideB >= 0)
                kept[count++] = Vector2.Lerp(a, b, sideA / (sideA - sideB));
        }

        Span<Vector3> corners = stackalloc Vector3[count];
        Span<Vector2> uvs = stackalloc Vector2[count];
        for (var i = 0; i < count; i++)
        {
            corners[i] = Vector3.Transform(kept[i].ToVector3(), list.Transform);
            uvs[i] = sprite.Uv.PointAt((kept[i] - painted.Min) / painted.Size);
        }
        list.AddPolygon(sprite.Texture, corners, uvs);
    }
}
