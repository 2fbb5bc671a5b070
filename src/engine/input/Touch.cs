namespace Hexhold.Engine;

/// <summary>The pressed mouse, seen as a finger.</summary>
public readonly record struct Touch(int FingerId, Vector2 Position, Vector2 Delta, TouchPhase Phase);
