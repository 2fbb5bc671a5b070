using System.Text;
using System.Text.Json;

namespace Hexhold.App;

/// <summary>
/// One value of a design-data file, which knows where it stands so that every complaint names file and place.
/// An object remembers which of its members were asked for; <see cref="RejectUnread"/> then finds the unknown ones.
/// </summary>
public sealed class DataNode
{
    private readonly string _file;
    private readonly DataNode? _parent;
    private readonly List<DataNode> _children = [];
    private JsonTokenType _kind;
    private string _text = "";
    private double _number;
    private int _line;
    private bool _wasRead;

    private DataNode(string file, DataNode? parent, string key)
    {
        _file = file;
        _parent = parent;
        Key = key;
    }

    /// <summary>The member name, or the index within an array.</summary>
    public string Key { get; }

    public bool IsNull => _kind == JsonTokenType.Null;
    public bool IsText => _kind == JsonTokenType.String;
    public bool IsArray => _kind == JsonTokenType.StartArray;
    public bool IsObject => _kind == JsonTokenType.StartObject;

    public string Text => IsText ? _text : throw Error("expected a text");
    public double Number => _kind == JsonTokenType.Number ? _number : throw Error("expected a number");
    public float Float => (float)Number;
    public int Int => Number == (int)Number ? (int)Number : throw Error("expected a whole number");
    public bool Bool =>
        _kind is JsonTokenType.True or JsonTokenType.False
            ? _kind == JsonTokenType.True
            : throw Error("expected true or false");

    /// <summary>A pair of whole numbers.</summary>
    public Vector2Int Cell => Items is [var x, var y] ? new Vector2Int(x.Int, y.Int) : throw Error("expected [x, y]");

    /// <summary>The elements of an array.</summary>
    public List<DataNode> Items => IsArray ? MarkRead(_children) : throw Error("expected an array");

    /// <summary>All members of an object that is used as a table; their names are in <see cref="Key"/>.</summary>
    public List<DataNode> Members => IsObject ? MarkRead(_children) : throw Error("expected an object");

    private string Path =>
        _parent is null ? "$"
        : _parent.IsArray ? $"{_parent.Path}[{Key}]"
        : $"{_parent.Path}.{Key}";

    /// <summary>A member that must be present.</summary>
    public DataNode this[string name] => Optional(name) ?? throw Error($"missing field '{name}'");

    /// <summary>Parses JSON, in which comments and trailing commas are allowed.</summary>
    public static DataNode Parse(string file, string json)
    {
        var bytes = Encoding.UTF8.GetBytes(json);
        var options = new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        var reader = new Utf8JsonReader(bytes, options);
        var lines = new LineCounter(bytes);
        var root = new DataNode(file, null, "");
        try
        {
            reader.Read();
            root.ReadValue(ref reader, lines);
            // Reading on is what makes the reader complain about text after the value.
            reader.Read();
        }
        catch (JsonException exception)
        {
            throw new GameDesignException($"{file}({exception.LineNumber + 1}): {exception.Message}");
        }
        return root;
    }

    public DataNode? Optional(string name)
    {
        if (!IsObject)
            throw Error("expected an object");
        var member = Child(name);
        member?._wasRead = true;
        return member;
    }

    public T Enum<T>()
        where T : struct, Enum => (T)ParseEnum(typeof(T), Text);

    /// <summary>The member's name as a member of an enumeration.</summary>
    public T KeyAs<T>()
        where T : struct, Enum => (T)ParseEnum(typeof(T), Key);

    /// <summary>The exception to throw when this value is wrong.</summary>
    public GameDesignException Error(string problem) => new($"{_file}({_line}) at {Path}: {problem}");

    /// <summary>Fails on the first member, at any depth, that nobody has asked for.</summary>
    public void RejectUnread()
    {
        foreach (var child in _children)
        {
            if (IsObject && !child._wasRead)
                throw child.Error("unknown field");
            child.RejectUnread();
        }
    }

    internal object ParseEnum(Type type, string name) =>
        name is [not ('-' or (>= '0' and <= '9')), ..] && System.Enum.TryParse(type, name, out var value)
            ? value
            : throw Error($"'{name}' is no {type.Name}");

    private static List<DataNode> MarkRead(List<DataNode> nodes)
    {
        foreach (var node in nodes)
            node._wasRead = true;
        return nodes;
    }

    private DataNode? Child(string name)
    {
        foreach (var child in _children)
            if (child.Key == name)
                return child;
        return null;
    }

    private void ReadValue(ref Utf8JsonReader reader, LineCounter lines)
    {
        _kind = reader.TokenType;
        _line = lines.LineAt((int)reader.TokenStartIndex);
        if (IsText)
            _text = reader.GetString()!;
        else if (_kind == JsonTokenType.Number)
            _number = reader.GetDouble();
        else if (IsArray || IsObject)
            ReadChildren(ref reader, lines);
    }

    private void ReadChildren(ref Utf8JsonReader reader, LineCounter lines)
    {
        while (reader.Read() && reader.TokenType is not (JsonTokenType.EndArray or JsonTokenType.EndObject))
        {
            var child = new DataNode(_file, this, IsObject ? reader.GetString()! : _children.Count.ToString());
            if (IsObject)
                reader.Read();
            child.ReadValue(ref reader, lines);
            if (IsObject && Child(child.Key) is not null)
                throw child.Error("repeated field");
            _children.Add(child);
        }
    }

    private sealed class LineCounter(byte[] bytes)
    {
        private int _counted;
        private int _line = 1;

        public int LineAt(int offset)
        {
            _line += bytes.AsSpan(_counted..offset).Count((byte)'\n');
            _counted = offset;
            return _line;
        }
    }
}
