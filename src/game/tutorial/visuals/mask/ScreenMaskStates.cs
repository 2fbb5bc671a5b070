namespace Hexhold.Tutoring;

/// <summary>What the mask is asked to be.</summary>
public enum ScreenMaskStates
{
    Off,
    Enabled,

    /// <summary>Stay as it is, and stop any fade.</summary>
    KeepCurrent,
}
