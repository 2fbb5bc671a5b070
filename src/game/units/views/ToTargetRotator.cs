namespace Hexhold.Units;

/// <summary>Points an object's x axis at a target in the plane.</summary>
public static class ToTargetRotator
{
    public static void RotateToTarget(SceneObject rotatedObject, Vector3 targetPosition, float angleOffset) =>
        rotatedObject.Angle = (targetPosition - rotatedObject.Position).XY.Angle + angleOffset;

    public static void RotateToTarget(SceneObject rotatedObject, SceneObject target, float angleOffset) =>
        RotateToTarget(rotatedObject, target.Position, angleOffset);
}
