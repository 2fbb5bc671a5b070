namespace Hexhold.App;

/// <summary>How a word is cased on screen.</summary>
public enum LetterCase
{
    Original,
    CapitalizeFirstChar,
    CapitalizeEveryWord,
    UppercaseAll,
    LowercaseAll,
}
