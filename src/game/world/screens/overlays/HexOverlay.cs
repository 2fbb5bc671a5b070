namespace Hexhold.WorldScreens;

/// <summary>A panel that floats over one hex, follows the camera and goes when its hex does.</summary>
public abstract class HexOverlay : PopupBase
{
    private const float MarkRadius = 36;
    private const float FadeSeconds = 0.12f;

    private static readonly List<HexOverlay> Living = [];

    /// <summary>The camera distance at which the overlay has its natural size.</summary>
    public float zoomCorrect = 70;

    private protected Hex? _hex;
    private Camera? _camera;
    private bool _isHidden;
    private float _clearness = 1;

    protected HexOverlay() => _attributes = PopupAttributes.Hud;

    /// <summary>The open overlay of this kind over a hex.</summary>
    public static T? Find<T>(Hex hex)
        where T : HexOverlay => Living.OfType<T>().FirstOrDefault(overlay => overlay._hex == hex && !overlay.IsClosing);

    protected internal override bool DampsMusic => false;

    private protected virtual bool ScalesWithZoom => true;

    private protected virtual Camera? ViewCamera => Camera.Main;

    /// <summary>How far over the hex the marks hang that fade rather than show between the HUD's buttons; null for a menu.</summary>
    private protected virtual float? MarkHeight => null;

    public Hex? GetHex() => _hex;

    /// <summary>Fades the overlay away while a popup tells the same; the popup manager owns its being active.</summary>
    public void SetHidden(bool isHidden)
    {
        _isHidden = isHidden;
        ApplyAlpha();
    }

    /// <summary>The overlay of this kind over a hex; a hex never has two.</summary>
    private protected static T FindOrShow<T>(Hex hex)
        where T : HexOverlay => Find<T>(hex) ?? PopupManager.ShowPopup<T>(createNewPopup: true);

    /// <summary>Whether what hangs under this hex would cover the Town or its bubble.</summary>
    private protected static bool LiesBehindTown(Hex hex) =>
        hex.Position - MapHexBasis.GetPosition(MapLayers.Home) is { Z: > 0 } offset
        && offset.Z < 3.5f * MapHexBasis.RowHeight
        && MathF.Abs(offset.X) < 1.25f * MapHexBasis.ColumnWidth;

    /// <summary>Whether the overlay has anything left to say about its hex.</summary>
    private protected virtual bool IsNeeded(Hex hex) => true;

    private protected virtual Vector3 PointOver(Hex hex) => hex.Position;

    /// <summary>Runs every frame after the overlay was placed.</summary>
    private protected virtual void Refresh(Hex hex) { }

    protected override void OnCreate() => Living.Add(this);

    protected override void OnDestroy() => Living.Remove(this);

    protected override void LateUpdate()
    {
        if (_hex == null)
            return;
        if (!_hex.IsAlive() || !IsNeeded(_hex))
        {
            Close();
            return;
        }
        Follow(_hex);
        Refresh(_hex);
    }

    private void Follow(Hex hex)
    {
        _camera = _camera.OrNull() ?? ViewCamera;
        if (_camera == null || _camera.Object.LocalPosition.Z == 0)
            return;
        var scale = ScalesWithZoom ? -zoomCorrect / _camera.Object.LocalPosition.Z : 1;
        Object.Position = PopupManager.WorldToCanvasPosition(_camera, PointOver(hex)).ToVector3();
        Object.LocalScale = new Vector3(scale, scale, 1);
        if (MarkHeight is { } height)
            GiveWayToHud(_camera.WorldToScreenPoint(PointOver(hex)).XY + new Vector2(0, height * scale), scale);
    }

    private void GiveWayToHud(Vector2 markOnScreen, float scale)
    {
        float wanted = HudCover.IsNear(markOnScreen, MarkRadius * scale) ? 0 : 1;
        if (_clearness == wanted)
            return;
        _clearness = Maths.MoveTowards(_clearness, wanted, Time.UnscaledDelta / FadeSeconds);
        ApplyAlpha();
    }

    private void ApplyAlpha() => Object.GetOrAdd<AlphaGroup>().Alpha = _isHidden ? 0 : _clearness;

    /// <summary>An overlay with an empty root, whose origin is the middle of the hex.</summary>
    private protected static (T Overlay, RectObject Root) BuildOverlay<T>()
        where T : HexOverlay, new()
    {
        var root = new RectObject(typeof(T).Name).Sized(0, 0);

        // It may open late in a frame: until it is first placed, it must not flash in mid-screen.
        root.LocalScale = Vector3.Zero;
        return (root.Add<T>(), root);
    }
}
