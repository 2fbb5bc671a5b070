namespace Hexhold.App;

/// <summary>A state that only logs what happens to it, for trying a machine out.</summary>
public sealed class TestSceneState2 : SceneState
{
    public override void OnEnter() => Log.Info("Enter to the test state 2");

    public override void OnUpdate(float deltaTime) => Log.Info("Updating the test state 2");

    public override void OnExit() => Log.Info("Exit from the test state 2");
}
