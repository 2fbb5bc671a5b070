namespace Hexhold.Tutoring;

/// <summary>A part of the screen where clicks pass through the mask.</summary>
public interface IMaskHole
{
    SceneObject sceneObject { get; }

    bool IsScreenPointInsideHole(Vector2 screenPosition, Camera? camera);

    /// <summary>Outlines the hole in the scene for a frame, as an aid to writing steps.</summary>
    void DrawHoleGeometry(Color allowedRaycastColor, Color forbiddenRaycastColor);
}
