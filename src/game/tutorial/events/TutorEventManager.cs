/*
 * Buffers events while the tutorial is active and lets conditions test and consume them.
 * VerifyEvents offers the records to a condition from the oldest on and uses up the first that
 * fits. Such checks belong between BeginEventChecking, which clears the shared flag, and
 * EndEventChecking, which reads it.
 */
namespace Hexhold.Tutoring;

/// <summary>
/// Holds what has happened until a step uses it. Using an event also drops all before it, and a frame in which none was
/// used drops them all.
/// </summary>
public static class TutorEventManager
{
    private static readonly TutorEventBuffer eventBuffer = new();
    private static bool isAnyEventUsed;

    public static int eventCount => eventBuffer.Count;

    public static void Dispatch(TutorEventTypes type, string? name)
    {
        if (Tutor.isTutorActive)
            AddEvent(type, name, null, null);
    }

    public static void Dispatch(TutorEventTypes type, Marker? marker, PointerEvent? eventData)
    {
        if (Tutor.isTutorActive)
            AddEvent(type, marker?.RegName, marker, eventData);
    }

    public static void AddEvent(TutorEventTypes type, string? name, Marker? marker, PointerEvent? eventData) =>
        eventBuffer.AddEvent(type, name, marker, eventData);

    public static void BeginEventChecking() => isAnyEventUsed = false;

    public static void EndEventChecking()
    {
        if (!isAnyEventUsed)
            eventBuffer.ClearHead(eventCount);
    }

    public static EventRecord? GetEvent(int index) => index >= 0 && index < eventCount ? eventBuffer[index] : null;

    public static void UseEvent(int index)
    {
        if (GetEvent(index) is null)
            return;
        // The used event goes too, hence the plus one: using index 2 of 5 leaves two.
        eventBuffer.ClearHead(index + 1);
        isAnyEventUsed = true;
    }

    /// <summary>Whether the condition holds for a buffered event, or, when there is none, by itself.</summary>
    public static bool VerifyEvents(IsEventValidDelegate isEventValidFunc, bool dontClearEvents)
    {
        if (!Tutor.isTutorActive)
            return false;
        // An empty buffer still gets one pass, with a null record, so a condition on the game's
        // state can hold without an event.
        for (var index = 0; index < Math.Max(eventCount, 1); index++)
        {
            if (!isEventValidFunc(GetEvent(index), isFirstPass: index == 0))
                continue;
            // When events are kept, the used flag stays unset too, so this match does not stop
            // EndEventChecking from emptying the buffer.
            if (!dontClearEvents)
                UseEvent(index);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Without a record nothing matches, not even Auto. For AnyNameFromList the recorded name is
    /// sought in the condition's text: "A;B;" accepts an event named A or B.
    /// </summary>
    public static bool VerifyEvent(EventRecord? record, TutorEventTypes eventType, string? eventName) =>
        record is not null
        && eventType switch
        {
            TutorEventTypes.None => false,
            TutorEventTypes.Auto => true,
            TutorEventTypes.TutorMaskClicked => record.EventType == eventType,
            TutorEventTypes.AnyNameFromList => record.EventType != TutorEventTypes.None
                && !string.IsNullOrWhiteSpace(record.EventName)
                && eventName?.Contains(record.EventName, StringComparison.Ordinal) == true,
            _ => record.EventType == eventType && record.EventName == eventName,
        };
}
