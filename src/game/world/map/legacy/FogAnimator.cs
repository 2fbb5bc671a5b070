/*
 * Each frame Update moves the offset on by the time passed and hands it to the tiled renderer that
 * Build made.
 */
namespace Hexhold.WorldMap;

/// <summary>Scrolls a sheet of clouds, once round in 100 seconds at speed 1.</summary>
public sealed class FogAnimator : Component
{
    public static readonly Template<FogAnimator> Template = new(Build);

    private SpriteRenderer _mesh = null!;
    internal float _speed = 1;

    public float offsetX { get; private set; }

    protected override void Update()
    {
        // Scaling by the frame's time keeps the pace the same at any frame rate: 0.02 seconds at
        // speed 1 add 0.0002. Wrapping at 1 keeps the offset from growing without end and losing
        // precision.
        offsetX = Maths.Repeat(offsetX + Time.Delta * _speed / 100, 1);
        _mesh.TileOffset = new Vector2(offsetX, 0);
    }

    private static FogAnimator Build()
    {
        var root = new SceneObject("Clouds");
        var sheet = new SpriteRenderer
        {
            Sprite = Sprites.Get("world/cloud_0"),
            DrawMode = SpriteDrawMode.Tiled,
            Size = new Vector2(60, 40),
            Color = Color.White.WithAlpha(0.3f),
            SortingLayer = SortingLayer.Fog,
        };
        return root.Add(new FogAnimator { _mesh = root.Add(sheet) });
    }
}
