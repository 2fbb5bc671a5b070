namespace Hexhold.CampaignMapBaking;

/// <summary>Makes a sprite of a whole picture. It lasts until the picture's variable is written again.</summary>
public sealed class Job_CreateSprite : AbstractJob
{
    internal Var_Texture2D _sourceTexture2D = null!;
    internal Var_Sprite _targetSprite = null!;

    protected override void Init()
    {
        CheckMissing(_sourceTexture2D, "SourceTexture2D");
        CheckMissing(_targetSprite, "TargetSprite");
    }

    protected override void Do() =>
        _targetSprite.Value = Sprite.FromTexture(_sourceTexture2D.Value, _sourceTexture2D.PixelsPerUnit.Value);
}
