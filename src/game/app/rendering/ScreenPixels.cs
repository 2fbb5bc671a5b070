/*
 * Reads the screen's size afresh at each call, so the derived measures follow a change of size at
 * once.
 */
namespace Hexhold.App;

/// <summary>The measures of the virtual screen.</summary>
public static class ScreenPixels
{
    public static float width => Screen.Width;
    public static float height => Screen.Height;
    public static Vector2 size => new(width, height);
    public static Vector2 center => size / 2;
    public static float diagonal => size.Length();
    public static float aspect => width / height;
}
