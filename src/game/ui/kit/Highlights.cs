namespace Hexhold.UI;

/// <summary>The materials that light a control up under the pointer.</summary>
internal static class Highlights
{
    public static readonly Material Hovered = WithIntensity(1.12f);
    public static readonly Material Pressed = WithIntensity(0.88f);

    private static Material WithIntensity(float intensity)
    {
        var material = new Material(Shading.Normal);
        material.SetFloat("_Intensity", intensity);
        return material;
    }
}
