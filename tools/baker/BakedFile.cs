using System.Text;

namespace Hexhold.Baker;

/// <summary>A file of the baked folder, named by its path within it.</summary>
internal sealed record BakedFile(string Name, byte[] Bytes)
{
    public static BakedFile Table(string name, IEnumerable<string> lines) =>
        new(name, Encoding.UTF8.GetBytes(string.Concat(lines.Select(line => line + "\n"))));

    public static string Row(params object[] cells) => string.Join('\t', cells);

    public void WriteTo(string folder)
    {
        var path = Path.Combine(folder, Name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        AtomicFile.Write(path, Bytes);
    }
}
