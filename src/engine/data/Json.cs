using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Hexhold.Engine;

/// <summary>General JSON: properties, fields, lists, dictionaries and per-type converters.</summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { AgreeWithFieldJson } },
    };

    /// <summary>The JSON text of a value.</summary>
    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Reads a value; the text "null" gives null.</summary>
    /// <exception cref="JsonException">The text is not such a value.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>What <see cref="FieldJson"/> wrote must be readable here: the same private fields, the same vectors.</summary>
    private static void AgreeWithFieldJson(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;
        var isMaths = SavedFields.IsMaths(info.Type);
        for (var i = info.Properties.Count - 1; i >= 0; i--)
            if (isMaths || info.Properties[i].AttributeProvider?.IsDefined(typeof(NotSavedAttribute), false) == true)
                info.Properties.RemoveAt(i);
        foreach (var (name, field) in SavedFields.Of(info.Type))
        {
            if (info.Properties.Any(property => property.Name == name))
                continue;
            var saved = info.CreateJsonPropertyInfo(field.FieldType, name);
            saved.Get = field.GetValue;
            saved.Set = field.SetValue;
            info.Properties.Add(saved);
        }
    }
}
