namespace Hexhold.Animation;

/// <summary>A spawned object that reaches from a spawn point to the attack target, with an effect at either end.</summary>
public abstract class AimedSpawnedObject : AASpawnedObject
{
    public Template? SpawnOnStart;
    public SpawnParams SpawnOnStartParams = new();
    public Template? SpawnOnEnd;
    public SpawnParams SpawnOnEndParams = new();

    protected static Vector3 ToWorld(Vector3 logicalPosition) =>
        AASettings.LogicalSpace.LogicalToWorldPosition(logicalPosition);

    /// <summary>False, with a warning, when either end is unknown; the spawner then disposes of the object.</summary>
    protected bool TryGetEnds(out Vector3 start, out Vector3 target)
    {
        start = _lastSpawnPointLogicalPosition.GetValueOrDefault();
        target = _attackTargetData.UpdateTargetAndGetPosition();
        if (_lastSpawnPointLogicalPosition == null)
            return LOG.Refuse(this, "Can't Play without preliminary SetPositionToSpawnPoint.");
        return _attackTargetData.isTargetSet || LOG.Refuse(this, "Can't Play, attack target not set.");
    }
}
