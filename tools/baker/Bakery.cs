using Hexhold.Art;

namespace Hexhold.Baker;

/// <summary>Turns all painters, recipes and the font into the files that the game loads.</summary>
internal static class Bakery
{
    public static void Bake(string folder, BakeCache cache)
    {
        var font = FontBaker.Bake(cache);
        List<Painting> sprites = [.. Painting.PaintAll(""), font.Sheet];
        List<BakedFile> files =
        [
            font.Table,
            .. SoundBaker.Bake(),
            new("icon.png", Painting.Of(WindowIcon.Art).Rasterise().ToPng()),
            new("icon.ico", IconFile.Of(WindowIcon.Art)),
            // The build takes the sprite table for the sign of a finished bake, so it stays last.
            .. AtlasBaker.Bake(sprites, cache),
        ];
        foreach (var file in files)
            file.WriteTo(folder);
        RemoveLeftovers(folder, files);
        cache.Prune();
        Console.WriteLine($"Baked {sprites.Count} sprites; {files.Count} files in all.");
    }

    /// <summary>One instance of every class of the baker that implements <typeparamref name="T"/>.</summary>
    public static IEnumerable<T> FindAll<T>() =>
        typeof(Bakery)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (T)Activator.CreateInstance(type)!);

    private static void RemoveLeftovers(string folder, List<BakedFile> files)
    {
        var wanted = files.Select(file => Path.GetFullPath(Path.Combine(folder, file.Name))).ToHashSet();
        foreach (var path in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            if (Path.GetExtension(path) is ".qoi" or ".wav" && !wanted.Contains(Path.GetFullPath(path)))
                File.Delete(path);
        }
    }
}
