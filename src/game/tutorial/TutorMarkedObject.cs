namespace Hexhold.Tutoring;

/// <summary>A marked object that registers only while the tutorial runs.</summary>
public sealed class TutorMarkedObject : MarkedObject
{
    public override void RegisterMarker()
    {
        if (Tutor.isTutorActive)
            base.RegisterMarker();
    }
}
