/*
 * Takes a temporary texture of the scaled size, blits the source into it through the material and
 * hands it to the target variable, which then owns it.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Copies a picture at another size, through a material.</summary>
public sealed class Job_BlitTexture : AbstractJob
{
    internal Var_RenderTexture _sourceRenderTexture = null!;
    internal bool _releaseSourceTexture;
    internal Material _material = null!;
    internal float _scale = 1;
    internal string _textureNamePostfix = "";
    internal Var_RenderTexture _targetRenderTexture = null!;

    protected override void Init()
    {
        CheckMissing(_sourceRenderTexture, "SourceRenderTexture");
        CheckMissing(_targetRenderTexture, "TargetRenderTexture");
        CheckMissing(_material, "Material");
        if (_scale < 0)
            _scale = 1;
    }

    protected override void Do()
    {
        var source = _sourceRenderTexture.Value;
        // Each side is cut to whole pixels: 101 at a scale of 0.5 gives 50.
        var copy = RenderTextureFactory.GetTemporary(
            source.Name + _textureNamePostfix,
            (int)(source.Width * _scale),
            (int)(source.Height * _scale)
        );
        Graphics.BlitNow(source, copy, _material);
        // The density is scaled along, so the copy still covers the same part of the map: at 0.5,
        // 100 pixels per unit become 50.
        _targetRenderTexture.Set(copy, _sourceRenderTexture.PixelsPerUnit.Value * _scale);
        if (_releaseSourceTexture)
            _sourceRenderTexture.Clear();
    }
}
