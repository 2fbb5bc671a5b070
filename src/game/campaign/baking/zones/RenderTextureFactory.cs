/*
 * Creates named pixel textures, copies another's name and size but not its pixels, and clears
 * existing ones.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Makes the clear pictures that a bake draws into.</summary>
public static class RenderTextureFactory
{
    /// <summary>
    /// Sizes arrive truncated to whole pixels, so a region 0.4 units wide at 2 pixels per unit
    /// becomes 0 wide and throws.
    /// </summary>
    public static PixelTexture GetTemporary(string name, int width, int height) =>
        width > 0 && height > 0
            ? new PixelTexture(width, height) { Name = name }
            : throw new BakeException("Failed to create temporary RenderTexture.");

    public static PixelTexture GetTemporaryUsingParametersOf(PixelTexture? source) =>
        Helper.IsMissing(source)
            ? throw new BakeException("Invalid source RenderTexture.")
            : GetTemporary(source.Name, source.Width, source.Height);

    public static void ClearTexture(PixelTexture texture)
    {
        Array.Clear(texture.Pixels);
        texture.Apply();
    }
}
