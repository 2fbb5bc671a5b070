/*
 * Disables itself instead of registering when no tutorial is active, unless told to ignore that,
 * and can send messages such as "Mill.Registered" to the tutor.
 */
namespace Hexhold.Tutoring;

/// <summary>A marked object that registers only while the tutorial runs, and can announce it.</summary>
public sealed class TutorMarkedObject : MarkedObject
{
    public bool IgnoreTutorState;
    public bool SendTutorMessages;

    public override void RegisterMarker()
    {
        if (!IgnoreTutorState && !Tutor.isTutorActive)
        {
            Enabled = false;
            return;
        }
        base.RegisterMarker();
        if (SendTutorMessages)
            Tutor.SendCustomMessage(UniqueName + ".Registered");
    }

    public override void UnregisterMarker()
    {
        base.UnregisterMarker();
        // Another object may still hold the name, so the message is sent only once no marker has
        // it.
        if (SendTutorMessages && MarkerRegistry.GetMarker(UniqueName) is null)
            Tutor.SendCustomMessage(UniqueName + ".Unregistered");
    }
}
