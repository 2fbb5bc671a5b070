namespace Hexhold.Animation;

/// <summary>Something that a spawner emits once in each period of its state.</summary>
public sealed class SpawnEvent
{
    public string Name = "";

    /// <summary>Without one the event only plays its sounds.</summary>
    public Template? Template;
    public SpawnPointProvider? SpawnPointProvider;

    /// <summary>The moment of firing, as a share of the period.</summary>
    public float SpawnTime;
    public int SpawnPointID;
    public OnDirChangeActions OnDirChange;
    public SpawnParams SpawnParams = new();

    public int ActualSpawnTime { get; internal set; }
    public int NextSpawnTime { get; internal set; }
    public AASpawnedObject? instanceAASpawnedObject { get; internal set; }
    public float SpawnAltitudeOffset { get; internal set; }

    /// <summary>Attempts since the spawner last started, refused ones included.</summary>
    public int SpawnCounter { get; internal set; }

    /// <summary>The live id of the last object, by which its reuse elsewhere is told from its being alive.</summary>
    internal uint instanceLiveID { get; set; }
}
