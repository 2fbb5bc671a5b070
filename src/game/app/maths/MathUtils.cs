/*
 * Offers stateless helpers for roots, absolute values and counting; GeometryUtils relies on the
 * order of the roots.
 */
namespace Hexhold.App;

/// <summary>Arithmetic that the engine's maths lacks.</summary>
public static class MathUtils
{
    /// <summary>
    /// Needs a nonzero a. With a positive a, x1 is the smaller root; a zero discriminant makes both
    /// equal.
    /// </summary>
    public static bool TrySolveQuadraticEquation(float a, float b, float c, out float x1, out float x2)
    {
        x1 = x2 = 0;
        var discriminant = b * b - 4 * a * c;
        if (discriminant < 0)
            return false;
        var root = MathF.Sqrt(discriminant);
        x1 = (-b - root) / (2 * a);
        x2 = (-b + root) / (2 * a);
        return true;
    }

    public static float CompareFloat(float x, float y) => x - y;

    /// <summary>
    /// The shift gives -1 for negatives and 0 otherwise: for -5, (-5 - 1) ^ -1 = 5.
    /// </summary>
    public static int BitAbs(int x) => (x + (x >> 31)) ^ (x >> 31);

    /// <summary>
    /// The result fits an int up to 12.
    /// </summary>
    public static int Factorial(int number)
    {
        if (number < 1)
            throw new InvalidOperationException("Factorial is not defined for the numbers lesser than 1");
        var product = 1;
        for (var factor = 2; factor <= number; factor++)
            product *= factor;
        return product;
    }

    /// <summary>
    /// Choosing 2 of 4 gives 24 / (2 * 2) = 6.
    /// </summary>
    public static int GetCombinationsWithoutRepetitionsAmount(int selectionItemsAmount, int overallItemsAmount) =>
        Factorial(overallItemsAmount)
        / (Factorial(selectionItemsAmount) * Factorial(overallItemsAmount - selectionItemsAmount));
}
