namespace Hexhold.Tutoring;

/// <summary>Marks an element of a screen for the tutorial's hand.</summary>
public sealed class TutorMarkedUIObject : MarkedObject
{
    public bool passPointerEvents;

    /// <summary>While the tutorial runs, names and enables the marker inside a view, or with no name disables it.</summary>
    public static TutorMarkedUIObject? Mark(Component view, string? name, string errorWhenAbsent)
    {
        if (!Tutor.isTutorActive)
            return null;
        var marker = view.GetInChildren<TutorMarkedUIObject>(includeInactive: true);
        if (marker is null)
            Log.Error(errorWhenAbsent);
        if (name is not null)
            marker?.SetName(name);
        marker?.Enabled = name is not null;
        return marker;
    }
}
