/*
 * Hides its arrow on creation and waits for BattleEvents.BuildShowTarget, whose handler moves the
 * whole object to the given point and then reveals the arrow.
 */
namespace Hexhold.WorldScreens;

/// <summary>An arrow that appears when a target is pointed out.</summary>
public sealed class UITargetPoint : Component
{
    public static readonly Template<UITargetPoint> Template = new(Build);

    private SceneObject _arrow = null!;

    public void BuildShowTarget(Vector3 point)
    {
        // The point is taken as local, so it counts from this object's parent.
        Object.LocalPosition = point;
        _arrow.SetActive(true);
    }

    protected override void OnCreate()
    {
        _arrow.SetActive(false);
        BattleEvents.BuildShowTarget.Subscribe(BuildShowTarget);
    }

    private static UITargetPoint Build()
    {
        var root = new RectObject("Target").Sized(0, 0);
        return root.Add(new UITargetPoint { _arrow = root.AddIcon("Arrow", "icons/arrow_down", 96).At(0, 48).Object });
    }
}
