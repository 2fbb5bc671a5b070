namespace Hexhold.Tutoring;

/// <summary>
/// Tells the tutorial what happens at an ability button, and keeps the drop inside the area that a step asks for.
/// </summary>
public sealed class TutorAbilityAgent : Component
{
    public EllipseArea? targetArea;

    public bool IsPositionValid(Vector2 position) =>
        !Tutor.isTutorActive
        || targetArea == null
        || EllipseArea.Contains(targetArea.Position.XY, targetArea.Radius, position);

    public void OnAbilityIsReady(AbilityType type) => Tell("AbilityIsReady", type);

    public void OnAbilitySelected(AbilityType type) => Tell("AbilitySelected", type);

    public void OnAbilityReleased(AbilityType type, bool isSent) =>
        Tell(isSent ? "AbilitySent" : "AbilityNotSent", type);

    private static void Tell(string moment, AbilityType type)
    {
        if (Tutor.isTutorActive)
            Tutor.SendCustomMessage($"Tutorial.{moment}.{type}");
    }
}
