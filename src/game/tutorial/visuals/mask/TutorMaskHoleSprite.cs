namespace Hexhold.Tutoring;

/// <summary>Stretches its sprite over a marked element of the interface, and lets clicks through there.</summary>
public sealed class TutorMaskHoleSprite : TutorMaskHole
{
    private const float Tenths = 10;
    private static readonly Vector3 OffScreen = new(10000, 10000, 0);

    /// <summary>Takes the marked element's own sprite.</summary>
    public bool AutoSprite;

    /// <summary>Applies the offset, in tenths of the sprite's scale, and the size, in tenths of the element's.</summary>
    public bool Tune;
    public Vector2 PositionTuneX10;
    public Vector2 ScaleTuneX10 = new(Tenths);

    /// <summary>Clicks still count on the element's own rectangle only.</summary>
    public bool TuneSpriteOnly;

    private SpriteRenderer? _spriteRenderer;
    private Canvas? _cachedCanvas;
    private float _localZ;
    private bool _isInitialized;

    /// <summary>The element's rectangle in the tutorial camera's world, like the two below.</summary>
    public Rect sourceWorldRect { get; private set; }

    public Rect spriteWorldRect { get; private set; }

    public Rect holeWorldRect => TuneSpriteOnly ? sourceWorldRect : spriteWorldRect;

    public void Init(bool force)
    {
        if (force || !_isInitialized)
            (_spriteRenderer, _localZ, _isInitialized) = (Get<SpriteRenderer>(), Object.LocalPosition.Z, true);
    }

    // The asking camera is no help: those of the battle, the map and the interface each have a world of their own.
    public override bool IsScreenPointInsideHole(Vector2 screenPosition, Camera? camera) =>
        LetsClicksThrough && camera is not null && holeWorldRect.Contains(ScreenToWorldPoint(screenPosition).XY);

    public Vector3 ScreenToWorldPoint(Vector2 point)
    {
        if (Tutor.isTutorActive)
            return Tutor.ScreenToWorldPoint(point);
        var canvas = GetInParent<Canvas>(includeInactive: true);
        if (canvas is null)
            Log.Warning($"{nameof(TutorMaskHoleSprite)}: Can't find parent canvas");
        return canvas?.ScreenToWorld(point) ?? point.ToVector3();
    }

    public bool TryFollowRect()
    {
        if (
            _spriteRenderer is null
            || !TutorHelper.TryGetScreenSpaceRect(marker?.Rect, ref _cachedCanvas, out var area)
        )
            return false;

        sourceWorldRect = Engine.Rect.Between(ScreenToWorldPoint(area.Min).XY, ScreenToWorldPoint(area.Max).XY);
        var size = _spriteRenderer.Bounds.Size.XY;
        if (sourceWorldRect.Width * sourceWorldRect.Height == 0 || size.X * size.Y == 0)
            return false;

        Object.LocalScale *= (sourceWorldRect.Size / size * (Tune ? ScaleTuneX10 / Tenths : Vector2.One)).ToVector3(1);
        var centre = sourceWorldRect.Center + (Tune ? Object.WorldScale.XY * PositionTuneX10 / Tenths : Vector2.Zero);
        Position += (centre - _spriteRenderer.Bounds.Center.XY).ToVector3();
        Object.LocalPosition = Object.LocalPosition.WithZ(_localZ);

        var bounds = _spriteRenderer.Bounds;
        spriteWorldRect = new Rect(bounds.Min.XY, bounds.Size.XY);
        return true;
    }

    private protected override Vector2[] GetOutline() => CornersOf(holeWorldRect);

    protected override void OnCreate() => Init(force: false);

    protected override void OnEnable()
    {
        Position = OffScreen;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TutorScreenMaskRenderer.SetDirty();
    }

    protected override void LateUpdate()
    {
        if (MarkedObject.Length == 0 || _spriteRenderer is null)
            return;

        var isShown = FindShown() is not null;
        if (isShown && AutoSprite)
            _spriteRenderer.Sprite = marker!.Image?.Sprite ?? marker.SpriteRenderer?.Sprite;
        isHoleActive = isShown && TryFollowRect();
        _spriteRenderer.Enabled = isHoleActive && _spriteRenderer.Alpha > 0;
        if ((TutorScreenMaskRenderer.GetCameraLayerMask() >> Object.Layer & 1) != 0)
            TutorScreenMaskRenderer.SetDirty();
    }
}
