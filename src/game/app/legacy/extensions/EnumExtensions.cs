/*
 * Joins an enum's type name and its value's text with a dot.
 */
namespace Hexhold.App;

/// <summary>Names of enumeration values.</summary>
public static class EnumExtensions
{
    public static string ToFullString(this Enum en, bool withNameSpace = false) =>
        $"{(withNameSpace ? en.GetType().FullName : en.GetType().Name)}.{en}";
}
