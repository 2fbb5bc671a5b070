/*
 * Shows one picture from listDataAd and keeps its close button hidden until a countdown ends. Init
 * moves on to the next advertisement and reports the start; a stream then calls UpdateTimer every
 * second. Closing runs the caller's callback and reports the end. The index is static, so the
 * rotation carries on from one popup to the next.
 */
namespace Hexhold.Shopping;

/// <summary>A house advertisement over the whole screen, which can be closed once its countdown has ended.</summary>
public sealed class PopupLocalAds : PopupBase
{
    public static readonly Template<PopupLocalAds> Template = new(Build);

    /// <summary>The advertisement shown last.</summary>
    private static int currentIndexAd;

    /// <summary>Seconds left of the countdown.</summary>
    public int timer = 5;
    public List<LocalAdData> listDataAd = [];

    /// <summary>
    /// The full length of the countdown, copied in OnCreate before any tick lowers timer.
    /// </summary>
    private int _timer;
    private AdLocation _adLocation;
    private Image _imageAd = null!;
    private Slider _barTimer = null!;
    private Label _textTimer = null!;
    private SceneObject _buttonClose = null!;

    /// <summary>
    /// Null when the list is empty; reports then carry AdContentIds.Nothing and a click does
    /// nothing.
    /// </summary>
    private LocalAdData? CurrentAd => listDataAd.ElementAtOrDefault(currentIndexAd);

    public void Init(AdLocation adLocation, Action? onClosed)
    {
        _adLocation = adLocation;

        // Moved on before the first report, so that all reports of a showing name the same advertisement.
        if (listDataAd.Count > 0)
        {
            // With three entries the index runs 0, 1, 2, 0; with a single entry it stays 0.
            currentIndexAd = (currentIndexAd + 1) % listDataAd.Count;
            _imageAd.Sprite = CurrentAd!.sprite;
        }
        Report(AdShowActionIds.AdShowBegin);
        OnCloseEnd.Subscribe(_ =>
        {
            onClosed?.Invoke();
            Report(AdShowActionIds.AdShowEnd);
        });
    }

    public void UpdateTimer()
    {
        // The stream keeps ticking after zero. Without this check timer would reach -1, and the
        // last line would hide the close button again.
        if (timer <= 0)
            return;
        _textTimer.Text = Numerals.Of(--timer);
        // The bar follows the time elapsed: the first tick of a countdown of 5 passes 1 of 5.
        _barTimer.Value = Numerals.Share(_timer - timer, _timer);
        _barTimer.Object.SetActive(timer > 0);
        _buttonClose.SetActive(timer == 0);
    }

    public void GoURL()
    {
        if (CurrentAd is not { } ad)
            return;
        Application.OpenUrl(ad.urlAndroid);
        Report(AdShowActionIds.AdClicked);
    }

    public void OnClose() => Close();

    /// <summary>
    /// Closing by a tap is turned off, as it would get round the countdown.
    /// </summary>
    protected override void OnCreate() => (_timer, _attributes.IsCloseByTap) = (timer, false);

    protected override void OnStart() => Streams.Interval(1).Subscribe(_ => UpdateTimer()).AddTo(this);

    private static PopupLocalAds Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupLocalAds>();
        popup._imageAd = root.AddImage("Picture", "pictures/loading").Stretch();
        popup._imageAd.Rect.Solid().Clickable(popup.GoURL);
        popup._barTimer = root.AddPlainBar("Timer", UIColor.Green, 720, 48).Anchor(Align.Bottom).At(0, 60);
        popup._textTimer = popup._barTimer.Rect.AddValue("Seconds", "0", TextStyle.Light, 120);
        popup._buttonClose = root.AddCloseButton(popup.OnClose).At(-80, -80).Hidden().Object;
        return popup;
    }

    private void Report(AdShowActionIds action) =>
        AppEventCenter.Invoke<IAdEventHandler>(handler =>
            handler.AdShowEvent(_adLocation, CurrentAd?.contentId ?? AdContentIds.Nothing, action)
        );
}
