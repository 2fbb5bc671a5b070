namespace Hexhold.App;

/// <summary>A place in a <see cref="SerializableMatrix{T}"/>.</summary>
public readonly record struct MatrixPosition(int row, int column);
