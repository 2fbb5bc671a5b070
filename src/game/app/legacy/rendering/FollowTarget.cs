namespace Hexhold.App;

/// <summary>Keeps an interface element over an object of the world.</summary>
public sealed class FollowTarget : Component
{
    /// <summary>The camera that sees the target.</summary>
    public Camera cam = null!;
    public SceneObject? target;

    protected override void Update()
    {
        if (target.IsAlive() && Object.Parent is RectObject parent)
            Object.LocalPosition = parent
                .ScreenToLocal(cam.WorldToScreenPoint(target.Position).XY)
                .ToVector3(Object.LocalPosition.Z);
    }
}
