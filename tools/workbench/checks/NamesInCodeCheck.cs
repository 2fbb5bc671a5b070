/*
 * Searches the game's source files as plain text for quoted names and yields those that the
 * content does not know. Three patterns pick out sprites, sounds and text keys, and Run asks the
 * matching catalogue about each. Comments are searched too, while a name put together at run time
 * is seen only as far as a pattern matches its literal.
 */
using System.Text.RegularExpressions;

namespace Hexhold.Workbench;

/// <summary>Finds names of sprites, sounds and texts written out in the game's code that the content lacks.</summary>
internal sealed partial class NamesInCodeCheck : IContentCheck
{
    public IEnumerable<string> Run()
    {
        foreach (
            var path in Directory.GetFiles(
                Path.Combine(Repository.Root, "src", "game"),
                "*.cs",
                SearchOption.AllDirectories
            )
        )
        {
            var code = File.ReadAllText(path);
            var unknown = Names(SpriteName(), code)
                .Where(name => !IsSpriteOrPrefix(name))
                .Concat(Names(SoundName(), code).Where(name => AudioClips.Get(name).Path is null))
                .Concat(Names(TextKey(), code).Where(key => !Texts.Has(key)));
            foreach (var name in unknown)
                yield return $"{Path.GetFileName(path)} names {name}";
        }
    }

    /// <summary>
    /// Group 1 holds the name without its quotes. Distinct reports it once per file, however often
    /// it occurs there.
    /// </summary>
    private static IEnumerable<string> Names(Regex pattern, string code) =>
        pattern.Matches(code).Select(match => match.Groups[1].Value).Distinct();

    // Code completes a prefix with a frame number, a colour or a level.
    private static bool IsSpriteOrPrefix(string name) =>
        Sprites.TryGet(name, out _)
        || Sprites.All.Any(sprite =>
            sprite.Name.StartsWith(name.TrimEnd('_') + "_") || sprite.Name.StartsWith(name.TrimEnd('/') + "/")
        );

    /// <summary>
    /// An interpolated name such as "figures/{kind}" does not match, since braces are not among the
    /// characters allowed.
    /// </summary>
    [GeneratedRegex(
        "\"((?:ui|icons|shop|portraits|pictures|world|town|battle|cellbattle|figures|grounds)/[a-z0-9_/]+)\""
    )]
    private static partial Regex SpriteName();

    [GeneratedRegex("AudioClips\\.Get\\(\"([^\"]+)\"\\)")]
    private static partial Regex SoundName();

    /// <summary>
    /// The comma or bracket after the quote leaves out keys that are joined from several strings.
    /// </summary>
    [GeneratedRegex("Texts\\.(?:Get|Format)\\(\"([^\"]+)\"[,)]")]
    private static partial Regex TextKey();
}
