namespace Hexhold.Animation;

/// <summary>A source of spawn points other than the state's own transform.</summary>
public abstract class SpawnPointProvider : Component, ISpawnPointInfoProvider
{
    public abstract Vector3 GetSpawnPointLogicalPosition(int pointID);
}
