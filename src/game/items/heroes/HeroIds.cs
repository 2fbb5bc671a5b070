namespace Hexhold.Items;

/// <summary>The hero definitions to which the map gives a fixed meaning.</summary>
public static class HeroIds
{
    public const int Untappable = 2;
    public const int Caravan = 3;
    public const int Unmarked = 4;
    public const int Slow = 10;
    public const int Fast = 11;
}
