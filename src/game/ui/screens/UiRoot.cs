namespace Hexhold.UI;

/// <summary>Builds the part of the core object that every scene shares: sound, popups and the loading screen.</summary>
public static class UiRoot
{
    /// <summary>Above the scene and below its own interface, so that overlays pass under the HUD.</summary>
    private const int OverlayCameraDepth = 5;
    private const int PopupCameraDepth = 100;
    private const int LoadingCameraDepth = 110;

    /// <summary>
    /// Call this before adding anything that may play a sound: the sound manager must be enabled first.
    /// </summary>
    public static (PopupManager Popups, LoadingScreen Loading) Build(SceneObject core)
    {
        core.Add(
            new SoundManager
            {
                MenuMusic = AudioClips.Get("music_map"),
                BattleStartSound = AudioClips.Get("battle_start"),
                BattleMusic = AudioClips.Get("music_battle"),
            }
        );

        var loading = LoadingScreen.Build(LoadingCameraDepth);
        var popups = BuildPopups(loading.Camera);
        popups.Object.SetParent(core, false);
        loading.Object.SetParent(core, false);
        return (popups, loading);
    }

    private static PopupManager BuildPopups(Camera loadingCamera)
    {
        var root = new SceneObject("Popups");
        var camera = Camera.BuildForUi("PopupCamera", PopupCameraDepth);
        camera.Object.SetParent(root);
        var overlayCamera = Camera.BuildForUi("HudCamera", OverlayCameraDepth);
        overlayCamera.Object.SetParent(root);

        Canvas Layer(string name, Camera? drawnBy, int order)
        {
            var canvas = Canvas.Build(name, drawnBy, order);
            canvas.Object.Tag = Tutor.CanvasRootTag;
            canvas.Object.SetParent(root);
            return canvas;
        }

        var (back, forward, common) = (
            Layer("HudBack", overlayCamera, 0),
            Layer("HudForward", overlayCamera, 1),
            Layer("Common", camera, 2)
        );
        var background = common
            .Rect.AddRect("PopupBackground")
            .Stretch()
            .Add(new RawImage { Color = Theme.Backdrop, RaycastTarget = true });
        var manager = root.Add(
            new PopupManager
            {
                _popupsSettings = PopupsSettings.OfGame(),
                _scaler = common,
                _HUDCanvasBack = back.Rect,
                _HUDCanvasForward = forward.Rect,
                _commonCanvas = common.Rect,
                // A canvas without a camera is drawn last of all, so this one lies above the loading screen.
                _overlayCanvas = Layer("Overlay", null, 100).Rect,
                _background = background,
                _baker = root.Add(new PopupBackgroundBaker { _loadingCamera = loadingCamera }),
                _popupCamera = camera,
            }
        );
        background.Object.Add<PointerRelay>().Click += _ =>
        {
            // The first half has closed a window, and the second lands beside the one beneath it.
            if (!Pointer.IsDoubleClick)
                manager.OnBackgroundClick();
        };
        return manager;
    }
}
