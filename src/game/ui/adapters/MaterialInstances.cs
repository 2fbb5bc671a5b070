namespace Hexhold.UI;

/// <summary>Lets one object change its material without changing every object that shares it.</summary>
public static class MaterialInstances
{
    /// <summary>Gives the renderer a copy of its material, and returns the copy.</summary>
    public static Material OwnMaterial(this Renderer renderer) => renderer.Material = CopyOf(renderer.Material);

    public static Material OwnMaterial(this Graphic graphic) => graphic.Material = CopyOf(graphic.Material);

    private static Material CopyOf(Material? material) => material?.Clone() ?? new Material(Shading.Normal);
}
