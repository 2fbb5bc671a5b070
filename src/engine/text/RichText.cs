/*
 * Turns tagged text into a flat list of letters, each with its glyph, scale and colour already
 * settled. Parse walks the characters and hands what lies between angle brackets to ApplyTag,
 * which changes the bold depth or one of two stacks. The stacks are static and shared by all
 * calls, so each call empties them first, and a tag left open cannot colour or size the next text.
 */
using System.Globalization;

namespace Hexhold.Engine;

/// <summary>Reads the tags color, size and b out of a text. Anything else in angle brackets is shown.</summary>
internal static class RichText
{
    private static readonly Stack<Color> _colors = [];
    private static readonly Stack<float> _scales = [];

    public static void Parse(string text, float fontSize, FontWeight weight, List<Letter> letters)
    {
        letters.Clear();
        _colors.Clear();
        _scales.Clear();
        var boldDepth = 0;
        for (var i = 0; i < text.Length; i++)
        {
            // A recognised tag moves the index to its closing bracket and adds no letter.
            // Otherwise only the "<" is added and the scan goes on right behind it, so "a<x>"
            // gives four letters.
            if (
                text[i] == '<'
                && text.IndexOf('>', i) is > 0 and var end
                && ApplyTag(text.AsSpan((i + 1)..end), fontSize, ref boldDepth)
            )
                i = end;
            else if (text[i] != '\r')
                letters.Add(
                    new Letter(
                        text[i],
                        Font.GlyphOf(text[i], boldDepth > 0 ? FontWeight.Bold : weight),
                        _scales.TryPeek(out var scale) ? scale : 1,
                        _colors.TryPeek(out var color) ? color : null
                    )
                );
        }
    }

    private static bool ApplyTag(ReadOnlySpan<char> tag, float fontSize, ref int boldDepth)
    {
        switch (tag)
        {
            case "b":
                boldDepth++;
                return true;
            case "/b":
                boldDepth--;
                return true;
            case "/color":
                _colors.TryPop(out _);
                return true;
            case "/size":
                _scales.TryPop(out _);
                return true;
        }
        // Without "=" the value is the whole tag, which then fails both prefix checks and is shown
        // as text.
        var value = tag[(tag.IndexOf('=') + 1)..].Trim('"');
        if (tag.StartsWith("color=") && ParseColor(value) is { } color)
            _colors.Push(color);
        else if (
            tag.StartsWith("size=") && float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var size)
        )
            _scales.Push(size / (value.EndsWith('%') ? 100 : fontSize));
        else
            return false;
        return true;
    }

    private static Color? ParseColor(ReadOnlySpan<char> value) =>
        value switch
        {
            "red" => Color.Red,
            "green" => Color.Green,
            "yellow" => Color.Yellow,
            "white" => Color.White,
            _ => Color.TryParse(value, out var color) ? color : null,
        };

    /// <summary>A character with the look that its tags give it.</summary>
    public readonly record struct Letter(char Character, Glyph Glyph, float Scale, Color? Color)
    {
        public float Advance => Glyph.Advance * Scale;
    }
}
