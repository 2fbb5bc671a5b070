namespace Hexhold.App;

/// <summary>The game's pace, its signal colours and the names it gives to nameless players.</summary>
public sealed class GameSettingsObject
{
    private const string FallbackName = "Player";

    public float _multiSpeed = 1;

    /// <summary>One name per line.</summary>
    public string? namesFirst;
    public string? namesLast;

    /// <summary>For a normal, a worse and a better value.</summary>
    public List<Color> cellTextColors = [];
    public List<Color> cellSelectColors = [];

    /// <summary>For an own hex, an invalid target and a valid one.</summary>
    public List<Color> hexSelectColors = [];
    public List<Color> cellRareColors = [];
    public List<int> craftTimers = [];
    public List<int> chancceDropByRare = [];

    /// <summary>The speed of the world clock, from 1 to 10.</summary>
    public float multiSpeed => _multiSpeed = Math.Clamp(_multiSpeed, 1, 10);

    public static string? GetRandomStringFromText(string? asset) =>
        asset?.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } lines
            ? lines[Rng.Range(0, lines.Length)].Trim()
            : null;

    public string GetRandomName() =>
        $"{GetRandomStringFromText(namesFirst)} {GetRandomStringFromText(namesLast)}".Trim() is { Length: > 0 } name
            ? name
            : FallbackName;
}
