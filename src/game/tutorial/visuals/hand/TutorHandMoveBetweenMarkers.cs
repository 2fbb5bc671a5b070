namespace Hexhold.Tutoring;

/// <summary>When enabled, has a hand drag from one marker to another.</summary>
public sealed class TutorHandMoveBetweenMarkers : Component
{
    public required TutorHandAgent HandAgent;
    public string MarkerFrom = "";
    public string MarkerTo = "";

    /// <summary>Shows nothing when a marker is missing, which otherwise is an error.</summary>
    public bool IgnoreBadMarkers;
    public CameraSelector FromMarkerOriginCamera = new();
    public CameraSelector ToMarkerOriginCamera = new();

    protected override void OnEnable()
    {
        if (
            IgnoreBadMarkers && (TutorHelper.FindMarked(MarkerFrom) is null || TutorHelper.FindMarked(MarkerTo) is null)
        )
            return;
        HandAgent.SetFromMarker(MarkerFrom, FromMarkerOriginCamera);
        HandAgent.SetToMarker(MarkerTo, ToMarkerOriginCamera);
        HandAgent.Play_ShowMoveHide();
    }
}
