namespace Hexhold.App;

/// <summary>The case that a counted word stands in.</summary>
public enum GrammaticalCase
{
    Nominative,
    Accusative,
}
