namespace Hexhold.Tutoring;

public sealed partial class Tutor
{
    /// <summary>Above the popups, which would switch it off, and below the loading screen.</summary>
    private const int CameraDepth = 105;

    public static readonly Template<Tutor> Template = new(() => TutorScript.Furnish(Build()));

    /// <summary>The engine without steps. Camera, canvas and mask share one object, which the map's input looks through.</summary>
    internal static Tutor Build()
    {
        var root = new RectObject(nameof(Tutor)).Sized(Screen.Size);
        var camera = root.Add(
            new Camera
            {
                Orthographic = true,
                OrthographicSize = Screen.Height / 2f,
                Depth = CameraDepth,
                CullingMask = 0,
            }
        );
        root.Add(new Canvas { Camera = camera });
        root.Add<TutorRaycastFilter>();
        root.Add(new Image { Color = Color.Hex("#0d0a1f") });
        return root.Add(new Tutor { Enabled = false, screenMaskController = root.Add<TutorScreenMaskController>() });
    }
}
