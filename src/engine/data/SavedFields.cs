using System.Collections;
using System.Reflection;

namespace Hexhold.Engine;

/// <summary>Knows which fields of a record are saved, and under which names.</summary>
internal static class SavedFields
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, (string Name, FieldInfo Field)[]> Cache = [];
    private static readonly Dictionary<Type, Type> ListElements = [];

    /// <summary>The saved fields in declared order, those of base classes first.</summary>
    public static (string Name, FieldInfo Field)[] Of(Type type)
    {
        if (Cache.TryGetValue(type, out var known))
            return known;
        List<(string, FieldInfo)> fields = [];
        if (type.BaseType != null)
            fields.AddRange(Of(type.BaseType));
        var isMaths = IsMaths(type);
        foreach (var field in type.GetFields(Declared))
            if (isMaths || IsSaved(field))
                fields.Add((isMaths ? NameOf(field).ToLowerInvariant() : NameOf(field), field));
        return Cache[type] = [.. fields];
    }

    /// <summary>Vectors and their kin are saved by their lower-case components.</summary>
    public static bool IsMaths(Type type) =>
        type == typeof(Vector2)
        || type == typeof(Vector3)
        || type == typeof(Vector2Int)
        || type == typeof(Vector3Int)
        || type == typeof(Quaternion)
        || type == typeof(Color);

    /// <summary>The element type of an array or list; null for anything else.</summary>
    public static Type? ElementOf(Type type)
    {
        if (!type.IsGenericType || type.GetGenericTypeDefinition() != typeof(List<>))
            return type.GetElementType();
        return ListElements.TryGetValue(type, out var element)
            ? element
            : ListElements[type] = type.GenericTypeArguments[0];
    }

    private static bool IsSaved(FieldInfo field) =>
        (field.IsPublic ? !field.IsDefined(typeof(NotSavedAttribute)) : field.IsDefined(typeof(SavedAttribute)))
        && IsData(field.FieldType);

    private static bool IsData(Type type) =>
        ElementOf(type) is { } element
            ? IsData(element)
            : !type.IsAbstract
                && !typeof(Delegate).IsAssignableFrom(type)
                && !typeof(IDictionary).IsAssignableFrom(type)
                && !typeof(Component).IsAssignableFrom(type)
                && !typeof(SceneObject).IsAssignableFrom(type)
                && type != typeof(Sprite);

    /// <summary>The field behind a property goes by the property's name.</summary>
    private static string NameOf(FieldInfo field) =>
        field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
}
