namespace Hexhold.App;

/// <summary>A condition that is switched by hand, for trying a machine out.</summary>
public sealed class TestSceneCondition : SceneCondition
{
    public bool readyToTransit;

    public override bool Test() => readyToTransit;
}
