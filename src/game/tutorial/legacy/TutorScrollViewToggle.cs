namespace Hexhold.Tutoring;

/// <summary>The marked lists that may scroll during the tutorial, for a list that asks.</summary>
public sealed class TutorScrollViewToggle : Component
{
    private static readonly HashSet<string> _enabledMarkers = [];

    public static bool IsScrollForbidden(string? markerName) =>
        Tutor.isTutorActive && (string.IsNullOrEmpty(markerName) || !_enabledMarkers.Contains(markerName));

    public void Enable(string markerName) => _enabledMarkers.Add(markerName);

    public void Disable(string markerName) => _enabledMarkers.Remove(markerName);
}
