namespace Hexhold.App;

/// <summary>
/// A figure over the levels. In a file it is a plain number, or "base" at the level "from", changed by "plus" and
/// "times" with each further level and rounded to "decimals".
/// </summary>
internal sealed class Growth
{
    private const int SignificantDigitsOfPrices = 2;

    private readonly double _base;
    private readonly double _plus;
    private readonly double _times = 1;
    private readonly int _from = 1;
    private readonly int? _decimals;

    public Growth(DataNode node)
    {
        if (!node.IsObject)
        {
            _base = node.Number;
            return;
        }
        _base = node["base"].Number;
        _plus = node.Optional("plus")?.Number ?? 0;
        _times = node.Optional("times")?.Number ?? 1;
        _from = node.Optional("from")?.Int ?? 1;
        _decimals = node.Optional("decimals")?.Int ?? 0;
        IsPercent = node.Optional("percent")?.Bool ?? false;
    }

    public bool IsPercent { get; }

    public float At(int level) => (float)(_decimals is { } decimals ? Round(Exact(level), decimals) : _base);

    /// <summary>As a price or a duration: a round number, and nothing below the first level that has it.</summary>
    public int PriceAt(int level)
    {
        var exact = Exact(level);
        if (level < _from || exact <= 0)
            return 0;
        var digits = (int)Math.Log10(exact) + 1;
        return (int)Round(exact, Math.Min(0, SignificantDigitsOfPrices - digits));
    }

    private static double Round(double value, int decimals)
    {
        var scale = Math.Pow(10, decimals);
        return Math.Round(Math.Round(value * scale, MidpointRounding.AwayFromZero) / scale, 6);
    }

    private double Exact(int level) => _base * Math.Pow(_times, level - _from) + _plus * (level - _from);
}
