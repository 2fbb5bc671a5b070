/*
 * Apply looks each marker up anew and sets the inertia of the ScrollView found there; where there
 * is none, the null-conditional assignment skips the entry.
 */
namespace Hexhold.Tutoring;

/// <summary>Switches whether marked lists glide on after a drag.</summary>
public sealed class TutorScrollRectInertia : Component
{
    public ScrollRectParams[] Settings = [];

    public static ScrollView? GetScrollRect(string markerName) => TutorHelper.FindMarked(markerName)?.Get<ScrollView>();

    public void Apply()
    {
        foreach (var (marker, inertia) in Settings)
            GetScrollRect(marker)?.Inertia = inertia;
    }

    public sealed record ScrollRectParams(string ScrollRectMarker, bool Inertia);
}
