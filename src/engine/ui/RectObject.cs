namespace Hexhold.Engine;

/// <summary>A scene object with a rectangle that is anchored to its parent's. Its position is that of its pivot.</summary>
public sealed class RectObject(string name) : SceneObject(name)
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100);
    private float _localZ;
    private Vector2 _size;
    private Vector2 _anchorPoint;

    /// <summary>The share of the parent's rectangle that the bottom-left corner follows.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    /// <summary>The share of the parent's rectangle that the top-right corner follows.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The share of this rectangle about which it is placed, turned and scaled.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>The pivot's offset from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Change(ref _anchoredPosition, value);
    }

    /// <summary>How much larger this is than the span between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value);
    }

    /// <summary>The bottom-left corner's offset from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The top-right corner's offset from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => OffsetMin + _sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The actual size, before scaling.</summary>
    public Vector2 Size
    {
        get
        {
            Refresh();
            return _size;
        }
        set => SizeDelta = value - ParentRect.Size * (_anchorMax - _anchorMin);
    }

    /// <summary>The rectangle around the pivot.</summary>
    public Rect LocalRect => new(-Size * _pivot, Size);

    /// <summary>The upright rectangle that this covers on the screen.</summary>
    public Rect ScreenRect
    {
        get
        {
            var bounds = Bounds.Around(LocalRect, ToWorld);
            return Canvas is { } canvas
                ? Rect.Between(canvas.WorldToScreen(bounds.Min), canvas.WorldToScreen(bounds.Max))
                : new Rect(bounds.Min.XY, bounds.Size.XY);
        }
    }

    /// <summary>The canvas that this is drawn on.</summary>
    public Canvas? Canvas => GetInParent<Canvas>(includeInactive: true);

    public override Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return (_anchorPoint + _anchoredPosition).ToVector3(_localZ);
        }
        set
        {
            Refresh();
            AnchoredPosition = value.XY - _anchorPoint;
            Change(ref _localZ, value.Z);
        }
    }

    private Rect ParentRect => (Parent as RectObject)?.LocalRect ?? default;

    public bool ContainsScreenPoint(Vector2 point) => LocalRect.Contains(ScreenToLocal(point));

    /// <summary>A screen point as an offset from the pivot.</summary>
    public Vector2 ScreenToLocal(Vector2 point) =>
        InverseTransformPoint(Canvas?.ScreenToWorld(point) ?? point.ToVector3()).XY;

    private protected override Vector3 PlaceInParent()
    {
        var parent = ParentRect;
        _size = parent.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        _anchorPoint = parent.PointAt(_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        return (_anchorPoint + _anchoredPosition).ToVector3(_localZ);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }
}
