namespace Hexhold.UI;

/// <summary>A shaker that moves one vector of its object, its position or its scale, away from an origin.</summary>
public abstract class VectorShaker : AbstractShaker
{
    private Tween<Vector3>? _tween;
    private Vector3? _origin;

    /// <summary>The vector as it was authored.</summary>
    protected Vector3 Origin
    {
        get => _origin ??= Current;
        set => _origin = value;
    }

    protected abstract Vector3 Current { get; set; }

    protected override void OnCreate() => _origin ??= Current;

    public override bool IsShaking() => _tween is { IsPlaying: true };

    public override void Stop()
    {
        base.Stop();
        Pause();
        Current = Origin;
    }

    protected void Pause() => _tween?.Pause();

    protected void Move(Vector3 from, Vector3 to, EaseParameters ease)
    {
        _tween ??= KeptTween.Of(this, () => Current, value => Current = value).OnComplete(OnArrived);
        _tween.SetEase(ease).Run(from, to, ease.duration);
    }

    protected virtual void OnArrived() { }
}
