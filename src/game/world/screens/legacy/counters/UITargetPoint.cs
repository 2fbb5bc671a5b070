namespace Hexhold.WorldScreens;

/// <summary>An arrow that appears when a target is pointed out.</summary>
public sealed class UITargetPoint : Component
{
    internal SceneObject _arrow = null!;

    public void BuildShowTarget(object[] args)
    {
        Object.LocalPosition = (Vector3)args[0];
        _arrow.SetActive(true);
    }

    protected override void OnCreate()
    {
        _arrow.SetActive(false);
        EventDispatcher.Subscribe(EventName.BuildShowTarget, BuildShowTarget);
    }
}
