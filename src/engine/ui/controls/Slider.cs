namespace Hexhold.Engine;

/// <summary>A value between two ends, shown and dragged from left to right.</summary>
public class Slider : Selectable, IPotentialDragHandler, IDragHandler
{
    private float _value;

    /// <summary>Raised by dragging and by code, when the value differs from before.</summary>
    public event Action<float>? Changed;

    public float Min
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    } = 1;

    public bool WholeNumbers { get; set; }

    /// <summary>Held between <see cref="Min"/> and <see cref="Max"/>.</summary>
    public float Value
    {
        get => _value;
        set
        {
            var former = _value;
            SetWithoutNotify(value);
            if (_value != former)
                Changed?.Invoke(_value);
        }
    }

    /// <summary>The value as a share of the range.</summary>
    public float Normalized
    {
        get => Maths.InverseLerp(Min, Max, _value);
        set => Value = Maths.Lerp(Min, Max, value);
    }

    /// <summary>Stretched over the filled share of its parent.</summary>
    public RectObject? FillRect { get; set; }

    /// <summary>A filled image that shows the share.</summary>
    public Image? FillImage { get; set; }

    /// <summary>Anchored at the share of its parent's width.</summary>
    public RectObject? Handle { get; set; }

    /// <summary>Moves the slider without raising <see cref="Changed"/>.</summary>
    public void SetWithoutNotify(float value)
    {
        _value = float.IsNaN(value) ? Min : Maths.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Max);
        Show();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnDrag(e);
    }

    public void OnPotentialDrag(PointerEvent e) => e.UseDragThreshold = false;

    public void OnDrag(PointerEvent e)
    {
        var track = (Handle ?? FillRect)?.Parent as RectObject ?? Rect;
        if (IsUsable)
            Normalized = Maths.InverseLerp(track.LocalRect.X, track.LocalRect.XMax, track.ScreenToLocal(e.Position).X);
    }

    protected override void OnEnable() => Show();

    private void Show()
    {
        var share = Normalized;
        FillImage?.FillAmount = share;
        FillRect?.AnchorMax = FillRect.AnchorMax.WithX(share);
        Handle?.AnchorMin = Handle.AnchorMin.WithX(share);
        Handle?.AnchorMax = Handle.AnchorMax.WithX(share);
    }
}
