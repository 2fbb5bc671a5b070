namespace Hexhold.App;

/// <summary>Runs delayed callbacks on the core object, which outlives every scene.</summary>
public sealed class RoutineHelper : Component
{
    public Routine DoAfterPause(Action? callback, float pause) => this.RunDelayed(pause, callback);
}
