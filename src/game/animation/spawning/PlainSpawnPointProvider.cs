/*
 * Gives the position of one configured object, whatever point id is asked for.
 */
namespace Hexhold.Animation;

/// <summary>Spawns everything at one object.</summary>
public sealed class PlainSpawnPointProvider : SpawnPointProvider
{
    internal SceneObject _transform = null!;

    public override Vector3 GetSpawnPointLogicalPosition(int pointID) => _transform.Position;
}
