namespace Hexhold.Tutoring;

/// <summary>On a canvas: lets clicks through only where the tutorial allows.</summary>
public sealed class TutorRaycastFilter : Component, IRaycastFilter
{
    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera) =>
        !Enabled || Tutor.IsRaycastAllowed(screenPoint, eventCamera);

    bool IRaycastFilter.Accepts(Vector2 screenPoint, Camera? camera) => IsRaycastLocationValid(screenPoint, camera);
}
