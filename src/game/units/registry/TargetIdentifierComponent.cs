namespace Hexhold.Units;

/// <summary>A target search that follows an <see cref="EllipseArea"/> and takes its radius from it.</summary>
public abstract class TargetIdentifierComponent<T> : Component
    where T : class
{
    internal EllipseArea _fieldOfView = null!;

    // Made on first use: effects are armed while their object is still inactive.
    public TargetIndentifier<T> instance =>
        field ??= new TargetIndentifier<T>(_fieldOfView.Radius).BindPositionTo(_fieldOfView.Object);

    public List<T> targets => instance.targets;

    public float Radius
    {
        get => _fieldOfView.Radius;
        set
        {
            if (value > 0)
                _fieldOfView.Radius = instance.searchRadius = value;
        }
    }
}
