namespace Hexhold.Storage;

/// <summary>The two forms in which bytes and texts stand for each other.</summary>
public enum StringType
{
    /// <summary>Two upper-case hexadecimal digits to a byte.</summary>
    Hex = 0,

    /// <summary>UTF-16, low byte first, without the last byte when that is zero.</summary>
    Tight = 1,
}
