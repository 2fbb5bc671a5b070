/*
 * Copies the drawn pixels into a new texture that the target variable owns, along with the pixel
 * density.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Keeps what has been drawn as a finished picture.</summary>
public sealed class Job_CreateTexture2D : AbstractJob
{
    internal Var_RenderTexture _sourceRenderTexture = null!;
    internal bool _releaseSourceTexture;
    internal Var_Texture2D _targetTexture2D = null!;

    protected override void Init()
    {
        CheckMissing(_sourceRenderTexture, "SourceRenderTexture");
        CheckMissing(_targetTexture2D, "TargetTexture2D");
    }

    protected override void Do()
    {
        _targetTexture2D.Set(
            Helper.CreateTexture2D(_sourceRenderTexture.Value),
            _sourceRenderTexture.PixelsPerUnit.Value
        );
        // The copy is complete by now, so the source can be released; reading its variable then
        // fails until it is written again.
        if (_releaseSourceTexture)
            _sourceRenderTexture.Clear();
    }
}
