namespace Hexhold.Tutoring;

/// <summary>The screen's size in whole pixels.</summary>
public static class ScreenResolution
{
    public static int width => Screen.Width;
    public static int height => Screen.Height;
}
