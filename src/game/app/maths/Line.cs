namespace Hexhold.App;

/// <summary>A segment in the plane.</summary>
public record struct Line(Vector2 begin, Vector2 end);
