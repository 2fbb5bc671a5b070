using System.Globalization;

namespace Hexhold.Engine;

/// <summary>The baked sounds, by name.</summary>
public static class AudioClips
{
    private const float StandInLength = 0.2f;

    private static readonly Dictionary<string, AudioClip> _byName = Content
        .ReadTable("baked/sounds.tsv")
        .ToDictionary(
            cells => cells[0],
            cells => new AudioClip(
                cells[0],
                float.Parse(cells[1], CultureInfo.InvariantCulture),
                Content.PathOf($"baked/sounds/{cells[0]}.wav")
            )
        );

    /// <summary>The clip, or silence for a name that is then listed in <see cref="MissingContent"/>.</summary>
    public static AudioClip Get(string name)
    {
        if (_byName.TryGetValue(name, out var clip))
            return clip;
        MissingContent.Report("sound", name);
        return _byName[name] = new AudioClip(name, StandInLength, null);
    }
}
