namespace Hexhold.UI;

/// <summary>A colour adapter over a component of its own object, found at first use.</summary>
public abstract class TargetColorAdapter<T> : ColorAdapter
    where T : Component
{
    protected T Target => field ??= Object.Require<T>();
}
