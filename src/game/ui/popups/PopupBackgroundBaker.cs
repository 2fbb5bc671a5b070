namespace Hexhold.UI;

/// <summary>Freezes the picture behind a popup into a blurred texture, and rests the cameras that it covers.</summary>
public sealed class PopupBackgroundBaker : Component
{
    private const int BlurPasses = 2;

    /// <summary>Lies above the popup camera, so only overlay popups have it behind them.</summary>
    internal Camera? _loadingCamera;

    private readonly List<PopupBase> _popups = new(8);

    /// <summary>Closed, but still animating out.</summary>
    private readonly List<PopupBase> _leaving = [];
    private List<Camera>? _cameras;
    private Camera _popupCamera = null!;
    private RawImage _background = null!;
    private bool _isDisabledCameras;

    internal bool IsLoadingScreenShown => _loadingCamera is { IsActiveAndEnabled: true };

    public void Init(Camera popupCamera, RawImage background)
    {
        _popupCamera = popupCamera;
        _background = background;
        background.Enabled = false;
        background.Object.SetActive(true);
    }

    public void SetNewBackground(PopupBase newPopup)
    {
        _popups.Add(newPopup);
        // While the scene is live it may switch its cameras, as when the town opens under a HUD panel.
        if (_cameras == null || !_isDisabledCameras)
            _cameras = GetActiveCameras();
        if (newPopup.Attributes.DisableCameras)
            DisableCameras();
        if (!newPopup.Attributes.SetNewBackground)
            return;

        // The previous background enters the new picture untinted, or each popup would darken it further.
        var tint = _background.Color;
        _background.Color = Color.White;
        newPopup.BackgroundTexture = RenderBackground(_cameras, newPopup.Attributes.IsOverlay);
        _background.Color = tint;
        _background.Texture = newPopup.BackgroundTexture;
        _background.Enabled = true;
    }

    public void SetPreviousBackground(PopupBase closedPopup)
    {
        var position = _popups.IndexOf(closedPopup);
        if (position < 0)
            throw new InvalidOperationException("Can't set previous background: popup not found: " + closedPopup.Name);
        _popups.RemoveAt(position);
        _leaving.RemoveAll(static popup => !popup.IsAlive());
        _leaving.Add(closedPopup);
        var texture = closedPopup.BackgroundTexture;
        closedPopup.BackgroundTexture = null;

        if (_popups.FindLast(popup => popup.hasBackground) is { } below)
            _background.Texture = below.BackgroundTexture;
        else
            DisableBackground();

        var sceneStaysCovered =
            position == 0
                ? _popups.Exists(popup => popup.hasBackground || popup.Attributes.DisableCameras)
                : _popups[position - 1].Attributes.DisableCameras;
        if (sceneStaysCovered)
            DisableCameras();
        else
            EnableCameras();
        texture?.Release();
    }

    /// <summary>The cameras that draw up to and including the popups, back to front.</summary>
    public List<Camera> GetActiveCameras() =>
        [
            .. Camera
                .All.Where(camera =>
                    camera is { IsActiveAndEnabled: true, TargetTexture: null } && camera.Depth <= _popupCamera.Depth
                )
                .OrderBy(camera => camera.Depth),
        ];

    public void DisableCameras()
    {
        if (_cameras == null || _isDisabledCameras)
            return;
        foreach (var camera in _cameras.Where(camera => camera.IsAlive()))
            camera.Enabled = camera == _popupCamera;
        _isDisabledCameras = true;
    }

    public void EnableCameras()
    {
        foreach (var camera in _cameras?.Where(camera => _isDisabledCameras && camera.IsAlive()) ?? [])
            camera.Enabled = true;
        _isDisabledCameras = false;
        _cameras = null;
    }

    public void DisableBackground()
    {
        _background.Texture = null;
        _background.Enabled = false;
    }

    private RenderTexture RenderBackground(List<Camera> cameras, bool isOverlay)
    {
        var captured = cameras.FindAll(camera => camera.IsAlive());
        if (isOverlay && _loadingCamera is { IsActiveAndEnabled: true })
            captured.Add(_loadingCamera);

        // What is on its way out must not stay in the picture.
        var leaving = _leaving
            .Where(popup => popup.IsAlive())
            .Select(popup => popup.Object.GetOrAdd<AlphaGroup>())
            .Select(group => (group, group.Alpha))
            .ToList();
        foreach (var (group, _) in leaving)
            group.Alpha = 0;
        var texture = Graphics.Capture(captured, BlurPasses);
        foreach (var (group, alpha) in leaving)
            group.Alpha = alpha;
        DisableCameras();
        return texture;
    }
}
