/*
 * Holds the objects that the whole bake shares, which map jobs and Context_Zone read from here.
 * Init checks every setting first, then initialises the zone list and the camera, and finally
 * publishes the output folder through a shared variable.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>What the whole bake shares: the baker, the zones, their camera and the folder for saved pictures.</summary>
public sealed class Context_Main : AbstractContext
{
    internal string _runtimeOutputFolderName = "";
    internal Var_string _outputFolderPath = null!;

    public CampaignMapBaker CampaignMapBaker { get; init; } = null!;
    public MapZoneList MapZoneList { get; init; } = null!;
    public MapZoneCamera MapZoneCamera { get; init; } = null!;

    public override void Init()
    {
        CheckMissing(CampaignMapBaker, nameof(CampaignMapBaker));
        CheckMissing(MapZoneList, nameof(MapZoneList));
        CheckMissing(MapZoneCamera, nameof(MapZoneCamera));
        CheckMissing(_runtimeOutputFolderName, "RuntimeOutputFolderName");
        CheckMissing(_outputFolderPath, "OutputFolderPath");
        InitComponent(MapZoneList, MapZoneList.Init);
        InitComponent(MapZoneCamera, MapZoneCamera.Init);
        // Path.Combine drops the first part if the second is rooted, so the folder name must be
        // relative.
        _outputFolderPath.Value = Path.Combine(Application.DataDirectory, _runtimeOutputFolderName);
    }
}
