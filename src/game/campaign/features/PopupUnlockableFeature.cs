/*
 * Fills one popup window in two variants, chosen by whether the feature is unlocked. Build creates
 * the window with both ribbons, and Init shows the right one, sets texts and icon and adds the
 * art. For an unlocked feature, both the buttons and a timer started by Init accept it, in
 * whichever order they come. A locked one is only described, and closing its popup changes
 * nothing.
 */
namespace Hexhold.Campaigns;

/// <summary>Presents a feature: what a mission will unlock, or what it has just unlocked, which it then accepts.</summary>
public sealed class PopupUnlockableFeature : PopupBase
{
    /// <summary>
    /// The category's name fills the gap, as in UnlockableFeatureCategory.Building.Locked. The
    /// feature keys below take the id in the same way.
    /// </summary>
    public const string LOCKED_TITLE_KEY = "UnlockableFeatureCategory.{0}.Locked";
    public const string UNLOCKED_TITLE_KEY = "UnlockableFeatureCategory.{0}.Unlocked";
    public const string FEATURE_NAME_KEY = "UnlockableFeature.{0}.Name";
    public const string FEATURE_DESC_KEY = "UnlockableFeature.{0}.Desc";
    public const float AUTO_ACCEPT_DELAY = 2;

    public static readonly Template<PopupUnlockableFeature> Template = new(Build);

    private const float ArtSize = 340;
    private const float TextWidth = 560;

    private SceneObject _lockedRibbon = null!;
    private Label _lockedTitle = null!;
    private SceneObject _unlockedRibbon = null!;
    private Label _unlockedTitle = null!;
    private Label _name = null!;
    private Label _desc = null!;
    private Image _icon = null!;
    private RectObject _artRect = null!;
    private UnlockableFeature _feature = null!;

    /// <summary>The art of a feature that is one picture in a halo.</summary>
    public static Template ArtOf(Sprite picture) =>
        new Template<SceneObject>(() =>
        {
            var art = new RectObject("Art").Sized(ArtSize, ArtSize);
            // The rays come to 391, just inside the stage of 400 that Build makes, and the picture
            // to 272.
            art.AddRays("Rays", ArtSize * 1.15f).Tinted(Theme.Gold.WithAlpha(0.7f));
            art.AddIcon("Picture", null, ArtSize * 0.8f).Sprite = picture;
            return art;
        });

    /// <summary>
    /// Adds the art to the stage without removing any that is there, so it should be called once
    /// for each popup.
    /// </summary>
    public void Init(UnlockableFeature feature)
    {
        _feature = feature;
        _lockedRibbon.SetActive(!feature.isUnlocked);
        _unlockedRibbon.SetActive(feature.isUnlocked);
        _lockedTitle.Key = string.Format(LOCKED_TITLE_KEY, feature.Data.Category);
        _unlockedTitle.Key = string.Format(UNLOCKED_TITLE_KEY, feature.Data.Category);
        (_name.Key, _desc.Key, _icon.Sprite) = (feature.nameLoKey, feature.descLoKey, feature.Data.Icon);
        // A feature without art still gets its popup, with an empty stage and a warning in the
        // log.
        if (feature.Data.PopupArtTemplate is { } art)
            art.InstantiateObject(_artRect);
        else
            Log.Warning($"{UnlockableFeatureData.ASSET_NAME} lacks its art template: {feature.Id}");

        // The timer outlives the popup, which may be dismissed without its button.
        if (feature.isUnlocked)
            Streams.Timer(AUTO_ACCEPT_DELAY, TimeBase.Real).Subscribe(_ => feature.Accept());
    }

    public void OnCloseButtonClick()
    {
        // Accept logs an error for a locked feature, hence the check. If the timer was first, the
        // call has no effect.
        if (_feature.isUnlocked)
            _feature.Accept();
        Close();
    }

    private static PopupUnlockableFeature Build()
    {
        var window = PopupWindow.Framed<PopupUnlockableFeature>("", 1100, 620, popup => popup.OnCloseButtonClick());
        // The window's own ribbon serves the unlocked variant, and a grey one is added for the
        // locked. Both exist until Init hides one of them.
        var (popup, root, body) = window;
        (popup._unlockedRibbon, popup._unlockedTitle) = (window.Ribbon.Object, window.Title);
        var locked = root.AddRibbon("LockedRibbon", "", 900, UIColor.Gray).Anchor(Align.Top).At(0, 56);
        (popup._lockedRibbon, popup._lockedTitle) = (locked.Object, locked.GetInChildren<Label>()!);
        // The grey ribbon was added after the close button, which is moved behind it in the order
        // of siblings so that the ribbon does not cover it.
        window.CloseButton.Object.SetAsLastSibling();

        popup._artRect = body.AddPanel("Stage", "ui/navy", 400, 400).Anchor(Align.Left).At(0, 20);
        var text = body.AddRect("Text").Sized(TextWidth, 340).Anchor(Align.TopRight).At(0, -16);
        popup._icon = text.AddIcon("Icon", null, 84).Anchor(Align.TopLeft);
        // The name gets 460 of the 560, which leaves 100 beside it for the icon of 84.
        popup._name = text.AddValue("Name", "", TextStyle.Heading with { Size = 46 }, TextWidth - 100, Align.Left)
            .Anchor(Align.TopRight)
            .At(0, -12);
        popup._desc = text.AddParagraph("Description", "", TextStyle.Body, TextWidth, 170, Align.TopLeft)
            .Anchor(Align.Top)
            .At(0, -104);
        text.AddText("Scope", "UnlockableFeature.Scope", TextStyle.Small with { Size = 24 }, TextWidth, Align.Left)
            .Anchor(Align.Bottom)
            .At(0, 16);
        body.AddButton("Ok", "Button.Ok", popup.OnCloseButtonClick).Anchor(Align.BottomRight).At(-110, 10);
        return popup;
    }
}
