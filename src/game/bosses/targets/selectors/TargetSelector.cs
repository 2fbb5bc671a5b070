namespace Hexhold.Bosses;

/// <summary>A character's view of whom it could attack.</summary>
public abstract class TargetSelector : Component
{
    public abstract bool HasTargets();
}
