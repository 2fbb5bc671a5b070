using System.Diagnostics.CodeAnalysis;

namespace Hexhold.CampaignMapBaking;

/// <summary>What several nodes of a bake need.</summary>
public static class Helper
{
    /// <summary>Neither saved with the scene nor outliving it.</summary>
    public const int TransientFlags = 20;

    private const string MainTexture = "_MainTex";

    public static bool IsMissing([NotNullWhen(false)] object? value) =>
        value is null or Entity { IsDestroyed: true } or PixelTexture { IsReleased: true };

    public static void ReleaseEngineObject(Entity entity) => entity.DestroyNow();

    public static void ReleaseEngineObjects(IEnumerable<Entity> entities) =>
        entities.ToList().ForEach(ReleaseEngineObject);

    public static void DeleteChildSceneObjects(SceneObject parent) => ReleaseEngineObjects(parent.Children.Reverse());

    public static void SetActive(List<SceneObject?>? list, bool active) =>
        list?.ForEach(item => item.OrNull()?.SetActive(active));

    /// <summary>Boxes that do not meet give one of negative size.</summary>
    public static Bounds IntersectBounds(Bounds a, Bounds b) =>
        Between(Vector3.Max(a.Min, b.Min), Vector3.Min(a.Max, b.Max));

    /// <summary>The smallest box that holds them all; of none, the empty box at the origin.</summary>
    public static Bounds Enclose(IEnumerable<Bounds> boxes) =>
        boxes.DefaultIfEmpty().Aggregate((a, b) => Between(Vector3.Min(a.Min, b.Min), Vector3.Max(a.Max, b.Max)));

    /// <summary>A copy that stays when the source goes back to its pool.</summary>
    public static PixelTexture CreateTexture2D(PixelTexture source)
    {
        var copy = new PixelTexture(source.Width, source.Height) { Name = source.Name };
        source.Pixels.CopyTo(copy.Pixels, 0);
        copy.Apply();
        return copy;
    }

    public static Material CloneMaterialUsingTexture(Material material, Texture texture)
    {
        var clone = material.Clone();
        clone.SetTexture(MainTexture, texture);
        return clone;
    }

    /// <summary>Makes the renderer one quad of unit size that shows the texture.</summary>
    public static void SetMainTexture(QuadRenderer renderer, Texture texture)
    {
        renderer.Material = CloneMaterialUsingTexture(renderer.Material ?? new Material(), texture);
        renderer.Clear();
        renderer.AddQuad(
            Sprite.FromTexture(texture),
            new(-0.5f, -0.5f, 0),
            new(-0.5f, 0.5f, 0),
            new(0.5f, 0.5f, 0),
            new(0.5f, -0.5f, 0)
        );
    }

    /// <summary>Makes a renderer that shows a baked picture, and goes with the scene.</summary>
    public static T CreateOutput<T>(Template<T> template, SceneObject parent, string name)
        where T : Renderer
    {
        var renderer = Lib.AddObject(template, parent);
        (renderer.Object.Name, renderer.Enabled) = (name, true);
        ObjectHideFlags.SetHideFlagsSafe(renderer.Object, TransientFlags);
        return renderer;
    }

    /// <summary>Lays a renderer exactly over the part of the map that it pictures.</summary>
    public static void Cover(Renderer renderer, Bounds region)
    {
        renderer.Position = region.Center.WithZ(renderer.Position.Z);
        renderer.Object.LocalScale *= (region.Size.XY / renderer.Bounds.Size.XY).ToVector3(1);
    }

    private static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);
}
