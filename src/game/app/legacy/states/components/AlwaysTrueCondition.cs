/*
 * Returns a constant, so a transition built on it is ready at every check.
 */
namespace Hexhold.App;

/// <summary>Always holds.</summary>
public sealed class AlwaysTrueCondition : SceneCondition
{
    public override bool Test() => true;
}
