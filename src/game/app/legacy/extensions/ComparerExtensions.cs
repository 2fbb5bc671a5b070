namespace Hexhold.App;

/// <summary>Turns a comparison into a comparer.</summary>
public static class ComparerExtensions
{
    public static IComparer<T> Create<T>(Comparison<T> comparison) => Comparer<T>.Create(comparison);
}
