namespace Hexhold.Animation;

/// <summary>A component whose object can be kept in the <see cref="AAObjectPool"/>.</summary>
public interface IReusable
{
    /// <summary>The pool the object returns to; 0 when no pool made it.</summary>
    int ObjectPoolIndex { get; set; }
    bool ResetComponent();
}
