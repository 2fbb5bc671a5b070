namespace Hexhold.App;

/// <summary>A state that only logs what happens to it, for trying a machine out.</summary>
public sealed class TestSceneState1 : SceneState
{
    public override void OnEnter() => Log.Info("Enter to the test state 1");

    public override void OnUpdate(float deltaTime) => Log.Info("Updating test state 1");

    public override void OnExit() => Log.Info("Exit from the test state 1");
}
