/*
 * Creates popups from templates and tracks them in two collections: _popups holds loaded ones by
 * id until their closing starts, _activePopups the shown ones in the order of showing. Showing and
 * closing run through the popup itself, whose signals lead back to Show(int), OnCloseStart and
 * RestCameraIfIdle, so a popup closed by its own button is handled like one closed from here.
 * Those handlers keep the stack, the baked background, the music volume and the popup camera in
 * step. The sign-in toast bypasses both collections.
 */
namespace Hexhold.UI;

/// <summary>Opens popups by type, keeps them in a stack and puts a blurred background behind the top one.</summary>
public sealed partial class PopupManager : Component
{
    public const float MUSIC_VOLUME_DAMP = 0.5f;
    private const float ToastDelay = 0.75f;
    private const string SplashScene = "SplashScreen";

    internal PopupsSettings _popupsSettings = null!;
    internal Canvas _scaler = null!;
    internal RectObject _commonCanvas = null!;
    internal RectObject _overlayCanvas = null!;
    internal RectObject _HUDCanvasForward = null!;
    internal RectObject _HUDCanvasBack = null!;
    internal RawImage _background = null!;
    internal PopupBackgroundBaker _baker = null!;
    internal Camera _popupCamera = null!;

    private readonly Dictionary<int, PopupBase> _popups = [];
    private readonly List<PopupBase> _activePopups = new(8);

    /// <summary>Null while the music plays at its own volume.</summary>
    private float? _musicVolumeBeforeDamping;
    private Action<PopupFacebook>? _facebookCallback;
    private PopupFacebook? _toast;

    /// <summary>A HUD panel that opens later than a window still lies behind it.</summary>
    private PopupBase? FrontPopup =>
        _activePopups.FindLast(popup => !popup.Attributes.IsHUD) ?? _activePopups.LastOrDefault();

    protected override void OnCreate()
    {
        instance = this;
        Scenes.Loaded += OnSceneLoaded;
        _baker.Init(_popupCamera, _background);
        _popupCamera.Enabled = false;
    }

    protected override void Update()
    {
        if (Input.KeyDown(Key.Escape) && !Tutor.holdsInput && !IsTopCoveredByLoadingScreen())
            Escape();
    }

    protected override void OnDestroy() => Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Shows a popup of the type; a unique one that is already registered is returned as it is.</summary>
    public T Show<T>(bool createNewPopup = false)
        where T : PopupBase
    {
        if (!createNewPopup && FindPopup<T>() is { } existing)
            return existing;
        var popup = LoadTemplate<T>();
        popup.Show();
        return popup;
    }

    /// <summary>A registered popup of the type, made hidden if there is none yet.</summary>
    public T Load<T>()
        where T : PopupBase => FindPopup<T>() ?? LoadTemplate<T>();

    /// <summary>Shows the sign-in toast, or waits with it until the splash scene has been left.</summary>
    public void ShowFacebook(Action<PopupFacebook> callback)
    {
        // There is room for one waiting request; a second one made on the splash scene replaces
        // the first.
        if (Scenes.ActiveName == SplashScene)
            _facebookCallback = callback;
        else
            callback(ShowWidget());
    }

    public void OnBackgroundClick()
    {
        if (FrontPopup is { Attributes.IsCloseByTap: true } top)
            top.Close();
    }

    /// <summary>
    /// A screen that lies over the popups comes first. A window keeps the key to itself; among HUD panels it goes to the
    /// latest that has a use for it, and without any popup to the scene's own way out.
    /// </summary>
    private void Escape()
    {
        if (WayOutOfScreen(isOverPopups: true) is { } top)
        {
            top.Press();
            return;
        }
        if (FrontPopup is { Attributes.IsHUD: false } window)
        {
            if (!window.Escape())
                OnBackgroundClick();
            return;
        }
        for (var i = _activePopups.Count - 1; i >= 0; i--)
        {
            if (_activePopups[i].IsAlive() && _activePopups[i].Escape())
                return;
        }
        if (_activePopups.Count > 0)
            OnBackgroundClick();
        else if (!_baker.IsLoadingScreenShown)
            WayOutOfScreen(isOverPopups: false)?.Press();
    }

    /// <summary>A canvas without a camera is drawn last of all.</summary>
    private static EscapeButton? WayOutOfScreen(bool isOverPopups) =>
        Scenes
            .FindAll<EscapeButton>()
            .FirstOrDefault(button =>
                button.GetInParent<PopupBase>() is null
                && button.GetInParent<Canvas>() is { Camera: null } == isOverPopups
            );

    /// <summary>
    /// False when no popup is shown, so the key still reaches Escape, which checks the loading
    /// screen itself before pressing a button of the scene.
    /// </summary>
    private bool IsTopCoveredByLoadingScreen() =>
        _baker.IsLoadingScreenShown && FrontPopup is { Attributes.IsOverlay: false };

    /// <summary>
    /// Compares the exact type, so a popup of a derived type does not count. One that is animating
    /// out is not found either, because it leaves _popups as soon as closing starts; a new request
    /// then gets a fresh popup.
    /// </summary>
    private T? FindPopup<T>()
        where T : PopupBase
    {
        foreach (var popup in _popups.Values)
        {
            if (popup.IsAlive() && popup.GetType() == typeof(T) && popup.Attributes.IsUnique)
                return (T)popup;
        }
        return null;
    }

    private Template FindTemplate<T>() =>
        _popupsSettings.listPopups.Find(template => template.RootType == typeof(T))
        ?? throw new InvalidOperationException($"There is no popup template of type {typeof(T).Name}");

    private T LoadTemplate<T>()
        where T : PopupBase
    {
        var popup = FindTemplate<T>().InstantiateObject(_commonCanvas).Require<T>();
        popup.Object.SetActive(false);
        // The layer depends on the attributes of the instance, so the popup is first created under
        // the common canvas and moved once they can be read.
        popup.Object.SetParent(LayerOf(popup.Attributes), false);
        if (Enum.TryParse(typeof(T).Name, out UIGroupIds analyticsId))
            popup.Object.Add(new AnalyticsPopupEventSender { _popupId = analyticsId });
        if (Tutor.isTutorActive)
            popup.Object.Add(new TutorMarkedObject { UniqueName = typeof(T).Name });
        _popups[popup.Id] = popup;
        // PopupBase.Show raises this signal before it starts its animator, so the popup is already
        // active and on the stack when the animation begins.
        popup.OnShowStart.Subscribe(Show);
        popup.OnCloseStart.Subscribe(OnCloseStart);
        popup.OnCloseEnd.Subscribe(_ => RestCameraIfIdle());
        return popup;
    }

    private RectObject LayerOf(PopupAttributes attributes) =>
        attributes switch
        {
            { IsOverlay: true } => _overlayCanvas,
            { IsHUD: true, IsBack: true } => _HUDCanvasBack,
            { IsHUD: true } => _HUDCanvasForward,
            _ => _commonCanvas,
        };

    private void Show(int popupId)
    {
        if (!_popups.TryGetValue(popupId, out var popup))
            return;
        _popupCamera.Enabled = true;
        DropManager.FinishingAllDrops();
        // The picture must be taken before the popups below are switched off and the new one is
        // switched on, or it would lack the former and contain the latter. This call also sets the
        // texture that hasBackground tests further down.
        _baker.SetNewBackground(popup);

        if (popup.DampsMusic)
            DampMusicVolume();
        if (_activePopups.Count == 0)
            MultiTouchInput.OnPopupOpened();
        else if (popup.hasBackground)
        {
            // The covered popups are already in the new picture. The loop walks a copy because
            // switching them off runs their OnDisable code, which could change the stack.
            foreach (var covered in _activePopups.ToArray())
                covered.OrNull()?.Object.SetActive(false);
        }

        popup.Object.SetAsLastSibling();
        popup.Object.SetActive(true);
        _activePopups.Add(popup);
        if (popup.hasBackground)
            MoveBackgroundBeforePopup(popup);
    }

    private void OnCloseStart(int popupId)
    {
        // A popup may outlive the manager, whose canvases and baker can no longer be used then.
        if (!this.IsAlive() || !_popups.TryGetValue(popupId, out var popup))
            return;
        if (popup.GetType() != typeof(PopupWait))
            DropManager.FinishingAllDrops();
        _popups.Remove(popupId);

        // A popup that was only loaded has touched neither the background nor the music.
        if (!_activePopups.Remove(popup))
            return;
        // Read before the next call, which takes the texture away from the closing popup.
        var hadBackground = popup.hasBackground;
        _baker.SetPreviousBackground(popup);

        // With two damping popups open, closing one leaves the music low; it returns when the last
        // of them goes.
        if (!_activePopups.Exists(shown => shown.DampsMusic))
            RestoreMusicVolume();
        if (_activePopups.Count == 0)
        {
            SetDefaultScalerSettings();
            MultiTouchInput.OnAllPopupsClosed();
        }
        else if (hadBackground)
            EnablePreviousPopups();
    }

    /// <summary>
    /// Goes down from the top and stops at the first popup with a background, since what lies below
    /// is in its picture. With A and B having backgrounds and C none, stacked in that order, C and
    /// B are switched on and A stays off.
    /// </summary>
    private void EnablePreviousPopups()
    {
        foreach (var popup in Enumerable.Reverse(_activePopups.ToArray()))
        {
            if (!popup.IsAlive() || popup.IsClosing)
                continue;
            popup.Object.SetActive(true);
            ApplyScalerSettings(popup);
            if (!popup.hasBackground)
                continue;
            MoveBackgroundBeforePopup(popup);
            return;
        }
    }

    private void MoveBackgroundBeforePopup(PopupBase popup)
    {
        var background = _background.Object;
        background.SetParent(popup.Object.Parent, false);
        // Being last first makes the popup's index certain to lie below the background's. If the
        // popup is then at 1 and the background at 2, taking index 1 pushes the popup to 2,
        // directly above it.
        background.SetAsLastSibling();
        background.SiblingIndex = popup.Object.SiblingIndex;
    }

    private void RestCameraIfIdle()
    {
        // Runs when an animation out has ended. A popup loaded or opened meanwhile is in _popups
        // and keeps the camera on; the toast is not in there and needs its own check.
        if (_popups.Count == 0 && !_toast.IsAlive())
            _popupCamera.Enabled = false;
    }

    private void DampMusicVolume()
    {
        // The volume is saved only by the first popup. From 0.8 it goes to 0.4, and a second popup
        // computes 0.4 again from the saved 0.8 instead of halving to 0.2.
        _musicVolumeBeforeDamping ??= SoundManager.GetSoundTypeVolume(SoundTypes.Music);
        SoundManager.SetSoundTypeVolume(SoundTypes.Music, _musicVolumeBeforeDamping.Value * MUSIC_VOLUME_DAMP);
    }

    private void RestoreMusicVolume()
    {
        if (_musicVolumeBeforeDamping is { } volume)
            SoundManager.SetSoundTypeVolume(SoundTypes.Music, volume);
        _musicVolumeBeforeDamping = null;
    }

    private void Cleanup()
    {
        // Close removes the popup from _popups through OnCloseStart, so the loop needs a copy.
        foreach (var popup in _popups.Values.ToArray())
            popup.OrNull()?.Close();
    }

    private PopupFacebook ShowWidget()
    {
        _popupCamera.Enabled = true;
        _toast = FindTemplate<PopupFacebook>().InstantiateObject(_commonCanvas).Require<PopupFacebook>();
        _toast.Show();
        return _toast;
    }

    private void OnSceneLoaded(string scene, bool additive)
    {
        if (_facebookCallback != null)
            this.After(ToastDelay, ServeToastRequest);
    }

    private void ServeToastRequest()
    {
        // Cleared before the call, so that if several scene loads have each started a delay, only
        // the first to end serves the request.
        var request = _facebookCallback;
        _facebookCallback = null;
        // With no request left, the argument is not evaluated either, so no toast is created.
        request?.Invoke(ShowWidget());
    }
}
