using System.Text.Json;
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>Makes a <see cref="SafeFloat"/> appear in JSON as its plain value.</summary>
public sealed class SafeFloatSerializer : JsonConverter<SafeFloat>
{
    public override SafeFloat Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.GetSingle();

    public override void Write(Utf8JsonWriter writer, SafeFloat value, JsonSerializerOptions options) =>
        writer.WriteNumberValue(value.unsafeValue);
}
