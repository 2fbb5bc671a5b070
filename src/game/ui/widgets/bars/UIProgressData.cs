namespace Hexhold.UI;

/// <summary>A bar's fill and its caption.</summary>
public readonly record struct UIProgressData(float value01, string text);
