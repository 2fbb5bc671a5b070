namespace Hexhold.Animation;

/// <summary>An effect that manages its renderers as a group.</summary>
public interface IChildController
{
    ChildController childController { get; }
}
