namespace Hexhold.Animation;

/// <summary>The painted frames of one figure, or of one piece of equipment, facing right from the front and the back.</summary>
public sealed class FigureSheet
{
    /// <summary>View directions of a figure. Only four pictures exist; the rest just place their borders finely.</summary>
    public const int Directions = 16;

    private const int Up = Directions / 2;
    private const int BackViewReach = 2;

    private static readonly Dictionary<string, FigureSheet> Sheets = [];
    private static readonly int[] FrameCounts = [4, 8, 6, 5];
    private static readonly bool[][] Flips =
    [
        .. FrameCounts.Select(frames =>
            Enumerable.Range(0, Directions * frames).Select(index => IsMirrored(index / frames)).ToArray()
        ),
    ];

    private readonly string _name;
    private readonly Sprite[]?[] _tables = new Sprite[FrameCounts.Length][];

    private FigureSheet(string name) => _name = name;

    public static FigureSheet Of(string name) =>
        Sheets.TryGetValue(name, out var sheet) ? sheet : Sheets[name] = new FigureSheet(name);

    public static FigureSheet Of(string kind, Player side) =>
        Of(
            side switch
            {
                Player.Player1 => kind + "_blue",
                Player.Neutral or Player.None => kind + "_grey",
                _ => kind + "_red",
            }
        );

    public static int FrameCount(FigureClip clip) => FrameCounts[(int)clip];

    public static bool IsMirrored(int direction) => direction > Up;

    /// <summary>Shared, and laid out like <see cref="Table"/>.</summary>
    public static bool[] FlipTable(FigureClip clip) => Flips[(int)clip];

    /// <summary>A clip's frames by direction × frames + frame. The array is shared.</summary>
    public Sprite[] Table(FigureClip clip) => _tables[(int)clip] ??= Load(clip);

    private Sprite[] Load(FigureClip clip)
    {
        var frames = FrameCount(clip);
        var table = new Sprite[Directions * frames];
        for (var index = 0; index < table.Length; index++)
        {
            var view = Math.Abs(index / frames - Up) <= BackViewReach ? "back" : "front";
            table[index] = Sprites.Get($"figures/{_name}/{clip.ToString().ToLowerInvariant()}_{view}_{index % frames}");
        }
        return table;
    }
}
