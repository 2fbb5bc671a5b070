namespace Hexhold.Tutoring;

/// <summary>Carries marked places between the world, the screen and the interface.</summary>
public static class TutorHelper
{
    /// <summary>The object of a marker, unless either is gone.</summary>
    public static SceneObject? FindMarked(string? markerName) =>
        MarkerRegistry.GetMarker(markerName)?.SceneObject.OrNull();

    /// <summary>Where a flat box lies on the screen. Without a camera its coordinates are screen points already.</summary>
    public static Rect ToScreen(Bounds bounds, Camera? camera) =>
        Rect.Between(ToScreen(bounds.Min, camera), ToScreen(bounds.Max, camera));

    public static bool TryGetScreenSpaceRect(RectObject? rect, ref Canvas? cachedCanvas, out Rect screenSpaceRect)
    {
        screenSpaceRect = default;
        if (!rect.IsAlive() || (cachedCanvas = cachedCanvas.OrNull() ?? rect.Canvas) is null)
            return false;
        screenSpaceRect = TutorMarkerVerifier.RectTransformToScreenSpace(rect, cachedCanvas.Camera);
        return true;
    }

    /// <summary>An element of the interface is seen by its canvas's camera, anything else by the chosen one.</summary>
    public static bool TryGetScreenPosOfMarker(
        string markerName,
        CameraSelector markerCamera,
        out Vector2 screenPos,
        out SceneObject markedTrans,
        Vector3 positionOffset,
        string errMsg
    )
    {
        (screenPos, markedTrans) = (Vector2.Zero, null!);
        if (FindMarked(markerName) is not { } marked)
        {
            Log.Error($"Marked object not found: {markerName}. {errMsg}");
            return false;
        }

        var point = marked.Position + positionOffset;
        if (marked is RectObject { Canvas: { } canvas })
            screenPos = canvas.WorldToScreen(point);
        else if (markerCamera.GetCamera() is { } camera)
            screenPos = ToScreen(point, camera);
        else
        {
            Log.Error($"Camera not found for marked object: {markerName}. {errMsg}");
            return false;
        }
        markedTrans = marked;
        return true;
    }

    /// <summary>A local position for an object inside a rectangle of the interface, and a world position for any other.</summary>
    public static bool TryGetPositionInObjectSpace(
        Vector2 screenPos,
        SceneObject objectTransform,
        CameraSelector objectCamera,
        out Vector3 objectPos
    )
    {
        var place = objectTransform.Parent is RectObject parent
            ? parent.ScreenToLocal(screenPos).ToVector3()
            : objectCamera.GetCamera()?.ScreenToWorldPoint(screenPos.ToVector3());
        objectPos = place ?? Vector3.Zero;
        return place is not null;
    }

    public static bool TryGetMarkerPosForTutorCamera(
        string markerName,
        CameraSelector markerCamera,
        string errMsg,
        out Vector3 worldPosition
    )
    {
        var isFound = TryGetScreenPosOfMarker(markerName, markerCamera, out var point, out _, Vector3.Zero, errMsg);
        worldPosition = isFound ? Tutor.ScreenToWorldPoint(point) : Vector3.Zero;
        return isFound;
    }

    private static Vector2 ToScreen(Vector3 point, Camera? camera) => (camera?.WorldToScreenPoint(point) ?? point).XY;
}
