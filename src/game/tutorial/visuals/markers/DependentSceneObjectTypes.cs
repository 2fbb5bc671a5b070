namespace Hexhold.Tutoring;

/// <summary>Which object a <see cref="TutorMarkerDependent"/> switches.</summary>
public enum DependentSceneObjectTypes
{
    ThisSceneObject,
    AnotherSceneObject,
    MarkedSceneObject,
}
