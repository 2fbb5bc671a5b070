using System.Runtime.InteropServices;

namespace Hexhold.Engine;

/// <summary>One corner of a quad, as the graphics card reads it.</summary>
/// <param name="Position">In the world.</param>
/// <param name="Uv">In the batch's texture.</param>
/// <param name="Color">Premultiplied RGBA bytes.</param>
/// <param name="Effect">Four bytes: greyness, tint mix, added brightness, and for text the level of its edge.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector3 Position, Vector2 Uv, uint Color, uint Effect);
