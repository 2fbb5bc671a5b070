namespace Hexhold.Engine;

/// <summary>A character's box from the pen (y up) and its advance, in shares of the font size, and its place in the font page.</summary>
internal readonly record struct Glyph(Rect Box, Rect Uv, float Advance);
