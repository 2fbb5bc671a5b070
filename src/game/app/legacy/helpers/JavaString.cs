namespace Hexhold.App;

/// <summary>A text hash that is the same in every run.</summary>
public static class JavaString
{
    public static int HashCode(string? str)
    {
        var hash = 0;
        foreach (var letter in str.AsSpan())
            hash = unchecked(hash * 31 + letter);
        return hash;
    }
}
