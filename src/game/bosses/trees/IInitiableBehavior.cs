namespace Hexhold.Bosses;

/// <summary>A component or tree node that starts once all services of its character have been handed out.</summary>
public interface IInitiableBehavior
{
    void InitBehavior();
}
