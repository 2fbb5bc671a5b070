namespace Hexhold.UI;

/// <summary>A blurred picture of the screen for a popup that takes none from the manager.</summary>
public sealed class StillBackdrop : Component
{
    private const int BlurPasses = 2;

    private RenderTexture? _picture;

    public static void AddBehind(RectObject popupRoot)
    {
        // The popup fades in, as a picture of the screen must not move or grow.
        popupRoot.Require<PopupAnimator>().animType = PopupAnimationType.FullScreen;
        var backdrop = popupRoot.AddRect("Backdrop").Sized(Screen.Size).At(-popupRoot.AnchoredPosition);
        backdrop.Add(new RawImage { Color = Theme.Backdrop, RaycastTarget = true });
        backdrop.Add<StillBackdrop>();
        backdrop.SetAsFirstSibling();
    }

    protected override void OnCreate() =>
        Require<RawImage>().Texture = _picture = Graphics.Capture(Camera.All, BlurPasses);

    protected override void OnDestroy() => _picture?.Release();
}
