namespace Hexhold.UI;

/// <summary>The three shapes that popups come in, each with its animation and sounds.</summary>
public static class PopupWindow
{
    private const float Margin = 52f;
    private const float MarginUnderRibbon = 92f;
    private const float AmbientDamping = 0.5f;

    /// <summary>
    /// A framed parchment window, at most 1800 by 980. A null key leaves the ribbon out, and an empty one leaves its
    /// text to code. The cross closes the popup unless <paramref name="onClose"/> does something else.
    /// </summary>
    public static PopupWindow<T> Framed<T>(string? titleKey, float width, float height, Action<T>? onClose = null)
        where T : PopupBase, new()
    {
        var (popup, root) = Create<T>(PopupAnimationType.SizeWow, AmbientDamping);
        root.Sized(width, height).At(0f, titleKey == null ? 0f : -22f);
        root.AddImage("Frame", "ui/window").Stretch().RaycastTarget = true;
        var body = root.AddRect("Body").Stretch(Margin, titleKey == null ? Margin : MarginUnderRibbon, Margin, Margin);
        var ribbonWidth = Maths.Clamp(width - 200f, 560f, 900f);
        return new(popup, root, body)
        {
            Ribbon =
                titleKey == null
                    ? null!
                    : root.AddRibbon("Ribbon", titleKey, ribbonWidth).Anchor(Align.Top).At(0f, 56f),
            CloseButton = root.AddCloseButton(onClose == null ? popup.Close : () => onClose(popup)),
        };
    }

    /// <summary>A parchment panel that slides up from the bottom edge.</summary>
    public static PopupWindow<T> Panel<T>(float width, float height)
        where T : PopupBase, new()
    {
        var (popup, root) = Create<T>(PopupAnimationType.MoveDownUp, 0f);
        root.Sized(width, height).Anchor(Align.Bottom).Pivoted(0.5f, 0.5f).At(0f, height / 2f + 12f);
        root.AddImage("Frame", "ui/window_small").Stretch().RaycastTarget = true;
        return new(popup, root, root.AddRect("Body").Stretch(28f));
    }

    /// <summary>An empty popup as large as the screen, which takes no clicks until something in it does.</summary>
    public static PopupWindow<T> Bare<T>(
        PopupAnimationType animation = PopupAnimationType.FullScreen,
        bool silent = false
    )
        where T : PopupBase, new()
    {
        var (popup, root) = Create<T>(animation, 0f, silent);
        return new(popup, root.Stretch(), root);
    }

    private static (T Popup, RectObject Root) Create<T>(
        PopupAnimationType animation,
        float ambientDamping,
        bool silent = false
    )
        where T : PopupBase, new()
    {
        var root = new RectObject(typeof(T).Name);
        var popup = root.Add<T>();
        root.Add(new PopupAnimator { animType = animation });
        if (!silent)
            root.Add(PopupSoundController.Usual(ambientDamping));
        return (popup, root);
    }
}
