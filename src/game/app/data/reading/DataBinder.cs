using System.Reflection;

namespace Hexhold.App;

/// <summary>
/// Turns data nodes into records by the names of their public fields and settable properties. It knows numbers,
/// texts, flags, enumerations by name, lists, arrays, dictionaries, vectors as arrays, colours as "#rrggbb", and
/// sprites and sounds by name; <see cref="With"/> teaches it more. A field that is left out keeps its default.
/// </summary>
public sealed class DataBinder
{
    private readonly Dictionary<Type, Func<DataNode, object?>> _readers = new()
    {
        [typeof(string)] = node => node.Text,
        [typeof(bool)] = node => node.Bool,
        [typeof(int)] = node => node.Int,
        [typeof(float)] = node => node.Float,
        [typeof(double)] = node => node.Number,
        [typeof(Vector2Int)] = node => node.Cell,
        [typeof(Vector2)] = node =>
            node.Items is [var x, var y] ? new Vector2(x.Float, y.Float) : throw node.Error("expected [x, y]"),
        [typeof(Vector3)] = node =>
            node.Items is [var x, var y, var z]
                ? new Vector3(x.Float, y.Float, z.Float)
                : throw node.Error("expected [x, y, z]"),
        [typeof(Color)] = node => ReadColor(node),
        [typeof(Sprite)] = node => Sprites.Get(node.Text),
        [typeof(AudioClip)] = node => AudioClips.Get(node.Text),
    };

    public static Color ReadColor(DataNode node) =>
        node.Text is ['#', .. { Length: 6 or 8 } digits] && digits.All(char.IsAsciiHexDigit)
            ? Color.Hex(node.Text)
            : throw node.Error("expected a colour such as #ff8800");

    /// <summary>Reads one type with a function, such as a template by its name.</summary>
    public DataBinder With<T>(Func<DataNode, T> read)
    {
        _readers[typeof(T)] = node => read(node);
        return this;
    }

    public T Bind<T>(DataNode node) => (T)(Bind(node, typeof(T)) ?? throw node.Error("expected a value"));

    /// <summary>Writes an object's members over an existing record, such as a copy of shared defaults.</summary>
    public T Fill<T>(DataNode node, T record)
        where T : class
    {
        var type = record.GetType();
        foreach (var member in node.Members)
        {
            if (type.GetField(member.Key, BindingFlags.Public | BindingFlags.Instance) is { } field)
                field.SetValue(record, Bind(member, field.FieldType));
            else if (
                type.GetProperty(member.Key, BindingFlags.Public | BindingFlags.Instance) is { CanWrite: true } property
            )
                property.SetValue(record, Bind(member, property.PropertyType));
            else
                throw member.Error("unknown field");
        }
        return record;
    }

    private object? Bind(DataNode node, Type type)
    {
        var underlying = Nullable.GetUnderlyingType(type);
        if (node.IsNull && (underlying is not null || !type.IsValueType))
            return null;
        type = underlying ?? type;
        if (_readers.TryGetValue(type, out var read))
            return read(node);
        if (type.IsEnum)
            return node.ParseEnum(type, node.Text);
        if (type.IsArray)
            return BindArray(node, type.GetElementType()!);
        return Activator.CreateInstance(type, nonPublic: true)! switch
        {
            IList list => BindList(node, list, type.GenericTypeArguments[0]),
            IDictionary table => BindTable(node, table, type.GenericTypeArguments[0], type.GenericTypeArguments[1]),
            var record => Fill(node, record),
        };
    }

    private Array BindArray(DataNode node, Type elementType)
    {
        var array = Array.CreateInstance(elementType, node.Items.Count);
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Bind(node.Items[i], elementType), i);
        return array;
    }

    private IList BindList(DataNode node, IList list, Type elementType)
    {
        foreach (var item in node.Items)
            list.Add(Bind(item, elementType));
        return list;
    }

    private IDictionary BindTable(DataNode node, IDictionary table, Type keyType, Type valueType)
    {
        foreach (var member in node.Members)
            table[keyType.IsEnum ? member.ParseEnum(keyType, member.Key) : member.Key] = Bind(member, valueType);
        return table;
    }
}
