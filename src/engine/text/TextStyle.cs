namespace Hexhold.Engine;

/// <summary>All that decides where a text's glyphs go. A side of the box that is 0 sets no limit.</summary>
internal readonly record struct TextStyle(
    string Text,
    float Size,
    float MinSize,
    FontWeight Weight,
    bool Wrap,
    float LineSpacing,
    Vector2 Box
);
