namespace Hexhold.App;

/// <summary>
/// Reads design data strictly: an unknown field, a wrong type or a dangling reference throws a
/// <see cref="GameDesignException"/> that names the file, the line and the place.
/// </summary>
public static class DataFile
{
    /// <summary>Reads a content file into the public fields of a record; see <see cref="DataBinder"/>.</summary>
    public static T Read<T>(string path, DataBinder? binder = null) => Read(path, (binder ?? new DataBinder()).Bind<T>);

    /// <summary>Reads a content file with a function of its own, which must ask for every field in it.</summary>
    public static T Read<T>(string path, Func<DataNode, T> read) => ReadText(path, Content.ReadText(path), read);

    public static T ReadText<T>(string file, string json, Func<DataNode, T> read)
    {
        var root = DataNode.Parse(file, json);
        var result = read(root);
        root.RejectUnread();
        return result;
    }

    /// <summary>The content paths of the JSON files in a content folder, in a fixed order.</summary>
    public static List<string> List(string folder) =>
        [
            .. Directory
                .GetFiles(Content.PathOf(folder), "*.json")
                .Select(file => $"{folder}/{Path.GetFileName(file)}")
                .Order(StringComparer.Ordinal),
        ];
}
