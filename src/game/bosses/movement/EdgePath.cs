namespace Hexhold.Bosses;

/// <summary>A line of way points in an object's own space, with a radius within which each may be missed.</summary>
public sealed record EdgePath(Vector2[] Points, float EdgeRadius = 0, Vector2 Offset = default);
