namespace Hexhold.Tutoring;

/// <summary>The mask that a step's state asks for. Alpha and time are the renderer's unless overridden.</summary>
public sealed class ScreenMaskParams
{
    public ScreenMaskStates MaskState;

    /// <summary>Limits clicks to the holes, but dims nothing and hears no tap.</summary>
    public bool FilterRaycastsOnly;
    public bool OverrideAlpha;
    public float MaskAlpha = 0.5f;
    public bool OverrideTime;
    public float TransitionTime = 0.2f;
}
