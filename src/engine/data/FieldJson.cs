/*
 * Turns records into JSON and back by reflection over the fields that SavedFields lists. Write
 * hands over to a new FieldJsonWriter, while Read parses the text and walks it with ReadValue,
 * which chooses a conversion by the wanted type and recurses through ReadList and ReadRecord.
 * Empty supplies what is null or absent and also serves the writer, so both sides agree on it. The
 * depth is handed down through the recursion so that filling in comes to an end.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Hexhold.Engine;

/// <summary>
/// JSON of a record's public and <see cref="SavedAttribute"/> fields, in declared order, with enumerations as
/// integers. Texts, lists and nested records are never null: an absent one is written and read as an empty one.
/// </summary>
public static class FieldJson
{
    /// <summary>Where filling in absent records stops, since a record may hold one of its own kind.</summary>
    private const int MaxDepth = 10;

    /// <summary>The JSON text of a record.</summary>
    public static string Write(object record) => new FieldJsonWriter().Write(record).ToString();

    /// <summary>Reads a record; unknown members are ignored and missing ones keep their initial values.</summary>
    /// <exception cref="JsonException">The text is not such a record.</exception>
    public static T Read<T>(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return (T)ReadValue(document.RootElement, typeof(T), 0)!;
        }
        catch (Exception e)
            when (e
                    is InvalidOperationException
                        or FormatException
                        or OverflowException
                        or ArgumentException
                        or IndexOutOfRangeException
            )
        {
            // Values of the wrong kind or range fail with various exceptions; callers need to
            // catch just the one that malformed JSON raises too.
            throw new JsonException($"The text is no {typeof(T).Name}: {e.Message}", e);
        }
    }

    private static object? ReadValue(JsonElement json, Type type, int depth)
    {
        // Must precede the unwrapping of nullable types: null for an int? stays null, while null
        // for an int becomes 0.
        if (json.ValueKind == JsonValueKind.Null)
            return Empty(type, depth);
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Must precede the switch, where an enumeration would pass for its underlying integer
        // type.
        if (type.IsEnum)
            return Enum.ToObject(type, json.GetInt64());
        // The default instance serves only to learn the type of the saved value; the result is
        // built from the value read.
        if (type.IsValueType && !type.IsPrimitive && Activator.CreateInstance(type) is ISavedAsValue wrapper)
            return Activator.CreateInstance(type, ReadValue(json, wrapper.SavedValue.GetType(), depth));
        // The last case parses text, so it takes numbers as well as the quoted "NaN" that the
        // writer produces.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => json.GetString(),
            TypeCode.Boolean => json.GetBoolean(),
            TypeCode.Int32 => json.GetInt32(),
            TypeCode.DateTime => json.GetDateTime(),
            TypeCode.Object when SavedFields.ElementOf(type) is { } elementType => ReadList(
                json,
                type,
                elementType,
                depth
            ),
            TypeCode.Object => ReadRecord(json, type, depth),
            _ => Convert.ChangeType(json.ToString(), type, CultureInfo.InvariantCulture),
        };
    }

    private static object ReadList(JsonElement json, Type type, Type elementType, int depth)
    {
        // Gathered in an array first, which is already the result for array types; other lists are
        // filled from it.
        var elements = Array.CreateInstance(elementType, json.GetArrayLength());
        var index = 0;
        foreach (var element in json.EnumerateArray())
            elements.SetValue(ReadValue(element, elementType, depth + 1), index++);
        if (type.IsArray)
            return elements;
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var element in elements)
            list.Add(element);
        return list;
    }

    /// <summary>
    /// Without JSON, this builds a record of initial and empty values, and OnAfterLoad runs on that
    /// as well. The record is held as an object, so a struct stays in one box while its fields are
    /// set.
    /// </summary>
    private static object ReadRecord(JsonElement? json, Type type, int depth)
    {
        var record = Construct(type);
        foreach (var (name, field) in SavedFields.Of(type))
        {
            if (json is { } members && members.TryGetProperty(name, out var member))
                field.SetValue(record, ReadValue(member, field.FieldType, depth + 1));
            else if (field.GetValue(record) is null)
                field.SetValue(record, Empty(field.FieldType, depth + 1));
        }
        (record as ISaveCallbacks)?.OnAfterLoad();
        return record;
    }

    internal static object? Empty(Type type, int depth)
    {
        if (type == typeof(string))
            return "";
        if (type.IsArray)
            return Array.CreateInstanceFromArrayType(type, 0);
        if (type.IsValueType || SavedFields.ElementOf(type) != null)
            return Activator.CreateInstance(type);
        // A record that holds its own kind would be filled in for ever; from depth 10 on it is
        // left null.
        return depth < MaxDepth ? ReadRecord(null, type, depth) : null;
    }

    /// <summary>
    /// Without a parameterless constructor no initialiser runs, so all fields start as zero or null
    /// and ReadRecord fills the gaps.
    /// </summary>
    private static object Construct(Type type) =>
        type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)
            is null
            ? RuntimeHelpers.GetUninitializedObject(type)
            : Activator.CreateInstance(type, nonPublic: true)!;
}
