namespace Hexhold.App;

/// <summary>Definitions by the names under which design files refer to them.</summary>
internal sealed class Catalog<T>(string kind)
{
    private readonly Dictionary<string, T> _entries = [];

    /// <summary>The entry that a text names.</summary>
    public T this[DataNode name] => Find(name.Text, name);

    /// <summary>A catalog of all members of an object.</summary>
    public static Catalog<T> Of(string kind, DataNode table, Func<DataNode, T> read)
    {
        var catalog = new Catalog<T>(kind);
        foreach (var member in table.Members)
            catalog.Add(member, read(member));
        return catalog;
    }

    public void Add(DataNode member, T entry)
    {
        if (!_entries.TryAdd(member.Key, entry))
            throw member.Error($"there is already a {kind} '{member.Key}'");
    }

    /// <summary>The entry that a member is named after.</summary>
    public T ByKey(DataNode member) => Find(member.Key, member);

    public List<T> All(DataNode? names) => names?.Items.ConvertAll(name => this[name]) ?? [];

    private T Find(string name, DataNode place) =>
        _entries.TryGetValue(name, out var entry) ? entry : throw place.Error($"there is no {kind} '{name}'");
}
