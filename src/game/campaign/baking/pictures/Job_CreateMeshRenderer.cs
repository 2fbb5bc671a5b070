/*
 * Creates a renderer from the template, gives it a unit quad with the source picture, then moves
 * and scales it over the recorded bounds. Source picks the variable by _sourceTextureType.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Lays a quad with a picture over the part of the map that it shows.</summary>
public sealed class Job_CreateMeshRenderer : AbstractJob
{
    internal TextureTypes _sourceTextureType;
    internal Var_RenderTexture _sourceRenderTexture = null!;
    internal Var_Texture2D _sourceTexture2D = null!;
    internal Var_Bounds _bounds = null!;
    internal Template<QuadRenderer> _meshRendererTemplate = null!;
    internal SceneObject _outputMeshParent = null!;

    public enum TextureTypes : byte
    {
        RenderTexture,
        Texture2D,
    }

    private TextureVar Source =>
        _sourceTextureType switch
        {
            TextureTypes.RenderTexture => _sourceRenderTexture,
            TextureTypes.Texture2D => _sourceTexture2D,
            _ => throw new NotImplementedException($"{_sourceTextureType}"),
        };

    protected override void Init()
    {
        // Only the chosen variable has to be set. An unknown type throws here, before anything is
        // created.
        CheckMissing(Source, $"Source{_sourceTextureType}");
        CheckMissing(_bounds, "Bounds");
        CheckMissing(_outputMeshParent, "OutputMeshParent");
        CheckMissing(_meshRendererTemplate, "MeshRendererTemplate");
    }

    protected override void Do()
    {
        var renderer = Helper.CreateOutput(_meshRendererTemplate, _outputMeshParent, Source.Value.Name);
        // The quad must exist before Cover, which divides the region's size by the renderer's own:
        // bounds of 1 by 1 over a region of 8 by 4 are scaled by 8 and 4.
        Helper.SetMainTexture(renderer, Source.Value);
        Helper.Cover(renderer, _bounds.Value);
    }
}
