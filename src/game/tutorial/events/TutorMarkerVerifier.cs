/*
 * Looks a marker up by name and tests its scene object or its rectangle on screen. VerifyState
 * settles presence and activity itself and leaves the two visibility states to IsVisibleByGUI.
 */
namespace Hexhold.Tutoring;

/// <summary>Answers what conditions ask of markers.</summary>
public static class TutorMarkerVerifier
{
    public static bool VerifyState(MarkerStateTypes markerState, string? markerName)
    {
        var marker = MarkerRegistry.GetMarker(markerName);
        var marked = marker?.SceneObject.OrNull();
        // An orphan marker counts as present even without a scene object. Exists then holds, while
        // Active and ExistsButInactive both fail.
        var isPresent = marked is not null || marker is { IsOrphan: true };
        return markerState switch
        {
            MarkerStateTypes.Exists => isPresent,
            MarkerStateTypes.Active => marked is { IsActive: true },
            MarkerStateTypes.ExistsButInactive => marked is { IsActive: false },
            MarkerStateTypes.DoesntExist => !isPresent,
            MarkerStateTypes.DoesntExistOrInactive => !isPresent || marked is { IsActive: false },
            MarkerStateTypes.VisibleOnScreen => IsVisibleByGUI(marker, checkFullVisibility: false),
            MarkerStateTypes.FullyVisibleOnScreen => IsVisibleByGUI(marker, checkFullVisibility: true),
            _ => false,
        };
    }

    public static bool IsVisibleByGUI(Marker? marker, bool checkFullVisibility)
    {
        // A missing or inactive rectangle, or one without a canvas, is not visible.
        if (marker?.Rect.OrNull() is not { IsActive: true, Canvas: { } canvas } rect)
            return false;
        var area = RectTransformToScreenSpace(rect, canvas.Camera);
        // Full visibility allows touching the edge: at width 1920, an XMax of 1920 passes and 1921
        // fails. Partial visibility needs a real overlap, so merely touching the screen is not
        // enough.
        return checkFullVisibility
            ? area is { XMin: >= 0, YMin: >= 0 }
                && area.XMax <= ScreenResolution.width
                && area.YMax <= ScreenResolution.height
            : area.Intersection(Screen.Rect) is { Width: > 0, Height: > 0 };
    }

    /// <summary>Without a camera, the rectangle's world coordinates are screen points already.</summary>
    public static Rect RectTransformToScreenSpace(RectObject rect, Camera? camera) =>
        TutorHelper.ToScreen(Bounds.Around(rect.LocalRect, rect.ToWorld), camera);
}
