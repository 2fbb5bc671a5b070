namespace Hexhold.Engine;

/// <summary>A language that the game speaks.</summary>
/// <param name="Code">Two letters, such as "en".</param>
/// <param name="NativeName">Its name in itself.</param>
/// <param name="PluralForm">The number, from 0, of the form that a word takes after a count.</param>
public sealed record Language(string Code, string NativeName, Func<int, int> PluralForm);
