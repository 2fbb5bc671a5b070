namespace Hexhold.CampaignMapBaking;

/// <summary>Draws the map as it now looks over an earlier picture of it.</summary>
public sealed class Job_RenderOverFullMap : MapJob
{
    internal Var_RenderTexture _existingRenderTexture = null!;

    protected override void Init()
    {
        base.Init();
        CheckMissing(_existingRenderTexture, "ExistingRenderTexture");
    }

    protected override void Do()
    {
        var camera = _mainContext.MapZoneCamera;
        camera.RenderRegionToExistingTexture(camera.MapBounds, _existingRenderTexture.Value);
    }
}
