/*
 * Build makes the sprite, and OnStart turns each marker once, so that graves made from the one
 * template do not all look alike.
 */
namespace Hexhold.WorldMap;

/// <summary>A grave marker that lies at a random angle.</summary>
public sealed class SquadRIP : Component
{
    public static readonly Template<SquadRIP> Template = new(Build);

    protected override void OnStart() => Object.Rotation = Maths.Euler(45, 0, Rng.Range(0, 360));

    private static SquadRIP Build()
    {
        var root = new SceneObject("Grave");
        root.Add(new SpriteRenderer { Sprite = Sprites.Get("world/grave") });
        return root.Add<SquadRIP>();
    }
}
