using System.Text.Json;
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>Makes a <see cref="SafeInt32"/> appear in JSON as its plain value.</summary>
public sealed class SafeInt32Serializer : JsonConverter<SafeInt32>
{
    public override SafeInt32 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.GetInt32();

    public override void Write(Utf8JsonWriter writer, SafeInt32 value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(value.unsafeValue);
}
