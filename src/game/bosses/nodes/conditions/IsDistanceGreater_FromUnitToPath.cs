namespace Hexhold.Bosses;

/// <summary>Whether the character has strayed too far from its patrol path.</summary>
public sealed class IsDistanceGreater_FromUnitToPath(string pathProviderKey, string maxDistanceKey) : ConditionNode
{
    private IPathProvider? _path;

    public override bool Check() =>
        variables.GetIfNull(pathProviderKey, ref _path).GetVectorToClosestPathPointFromUnit().Length()
        > variables.GetFloat(maxDistanceKey);
}
