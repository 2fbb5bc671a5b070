using System.Text.Json;
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>Makes a <see cref="SafeBool"/> appear in JSON as its plain value.</summary>
public sealed class SafeBoolSerializer : JsonConverter<SafeBool>
{
    public override SafeBool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.GetBoolean();

    public override void Write(Utf8JsonWriter writer, SafeBool value, JsonSerializerOptions options) =>
        writer.WriteBooleanValue(value.unsafeValue);
}
