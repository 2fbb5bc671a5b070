namespace Hexhold.Tutoring;

/// <summary>When enabled, has a hand click on a marker.</summary>
public sealed class TutorHandClickOnMarker : Component
{
    public required TutorHandAgent HandAgent;
    public bool DoubleClick;
    public string Marker = "";

    /// <summary>Shows nothing when the marker is missing, which otherwise is an error.</summary>
    public bool IgnoreBadMarker;
    public CameraSelector MarkerOriginCamera = new();

    protected override void OnEnable()
    {
        if (IgnoreBadMarker && TutorHelper.FindMarked(Marker) is null)
            return;
        HandAgent.SetFromMarker(Marker, MarkerOriginCamera);
        if (DoubleClick)
            HandAgent.Play_DoubleClick();
        else
            HandAgent.Play_Click();
    }
}
