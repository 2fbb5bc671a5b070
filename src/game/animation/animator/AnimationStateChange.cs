namespace Hexhold.Animation;

/// <summary>The names of an animator's state before and after a change.</summary>
public readonly record struct AnimationStateChange(string? previousState, string? currentState);
