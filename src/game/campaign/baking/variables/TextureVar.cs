namespace Hexhold.CampaignMapBaking;

/// <summary>Owns a picture of a part of the map, and releases it when cleared, written again or destroyed.</summary>
public abstract class TextureVar : AbstractVar<PixelTexture>
{
    /// <summary>How many of its pixels cover a unit of the map.</summary>
    public Var<float> PixelsPerUnit { get; } = new(nameof(PixelsPerUnit));

    public void Set(PixelTexture texture, float pixelsPerUnit)
    {
        Value = texture;
        PixelsPerUnit.Value = pixelsPerUnit;
    }

    public override void Clear()
    {
        value?.Release();
        PixelsPerUnit.Clear();
        base.Clear();
    }

    protected override void OnDestroy() => Clear();
}
