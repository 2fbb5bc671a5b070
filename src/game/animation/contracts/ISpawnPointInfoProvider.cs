namespace Hexhold.Animation;

/// <summary>Tells where numbered spawn points are in logical space.</summary>
public interface ISpawnPointInfoProvider
{
    Vector3 GetSpawnPointLogicalPosition(int pointID);
}
