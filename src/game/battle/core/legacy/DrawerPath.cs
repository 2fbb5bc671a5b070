namespace Hexhold.BattleCore;

/// <summary>A development aid that draws a navigation path on the field, as a chain of line pieces.</summary>
public sealed class DrawerPath : Component
{
    public static readonly Template<DrawerPath> Template = new(() => new SceneObject("Path").Add<DrawerPath>());

    private const float LineWidth = 0.2f;

    private static readonly Template<SpriteRenderer> Line = new(() =>
        new SceneObject("Piece").Add(
            new SpriteRenderer
            {
                Sprite = Sprites.Get("ui/white"),
                Color = Theme.Gold,
                SortingLayer = SortingLayer.Overlay,
            }
        )
    );

    public void DrawPath(NavPath path)
    {
        Clear();
        for (var i = 1; i < path.CornerCount; i++)
        {
            // Navigation works in the XZ plane, while the field lies in XY.
            var (from, to) = (path[i - 1].XZ, path[i].XZ);
            var piece = Line.Instantiate(((from + to) / 2).ToVector3(), Object);
            piece.Object.Angle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
            piece.Object.LocalScale = (
                new Vector2(Vector2.Distance(from, to), LineWidth) / piece.Sprite!.WorldSize
            ).ToVector3(1);
        }
    }

    public void Clear() => Lib.RemoveObjects(Object, immediate: true);
}
