/*
 * Carries one event inside TutorEventBuffer, which overwrites and resets it in place, so don't
 * hold a record after its removal.
 */
namespace Hexhold.Tutoring;

/// <summary>One slot of the event buffer.</summary>
public sealed class EventRecord
{
    public const TutorEventTypes Empty = (TutorEventTypes)uint.MaxValue;

    public TutorEventTypes EventType = Empty;
    public string? EventName;
    public Marker? Marker;
    public PointerEvent? BaseEventData;

    public void Reset() => (EventType, EventName, Marker, BaseEventData) = (Empty, null, null, null);
}
