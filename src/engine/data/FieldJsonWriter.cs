/*
 * Writes a record tree as UTF-8 and decodes that into characters, keeping both buffers and the
 * JSON writer between calls. Write clears them and starts at the root; WriteValue picks the JSON
 * form by the value's runtime type, and WriteRecord calls it again for each saved field. Because
 * the buffers are shared, calls on one instance must not overlap, not even from within a save
 * callback.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Hexhold.Engine;

/// <summary>Writes records as <see cref="FieldJson"/> into buffers that it keeps, for whoever saves while the game runs.</summary>
public sealed class FieldJsonWriter
{
    private readonly ArrayBufferWriter<byte> _utf8 = new();
    private readonly ArrayBufferWriter<char> _text = new();
    private readonly Utf8JsonWriter _writer;

    public FieldJsonWriter() =>
        _writer = new(_utf8, new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });

    /// <summary>The JSON text of a record, valid until the next call.</summary>
    public ReadOnlySpan<char> Write(object record)
    {
        // Clearing at the start, not the end, also drops what a call that threw midway left
        // behind.
        _utf8.ResetWrittenCount();
        _writer.Reset();
        WriteValue(record, record.GetType());
        _writer.Flush();
        // UTF-8 never decodes to more characters than it has bytes, so the byte count is room
        // enough. The buffer is never advanced, so each call gets it from the start.
        var text = _text.GetSpan(_utf8.WrittenCount);
        return text[..Encoding.UTF8.GetChars(_utf8.WrittenSpan, text)];
    }

    private void WriteValue(object? value, Type type)
    {
        // The writer's nesting stands for the depth, so empty records nested in one another end in
        // a JSON null at depth 10.
        switch (value ?? FieldJson.Empty(type, _writer.CurrentDepth))
        {
            case null:
                _writer.WriteNullValue();
                break;
            case ISavedAsValue wrapper:
                WriteValue(wrapper.SavedValue, wrapper.SavedValue.GetType());
                break;
            case int whole:
                _writer.WriteNumberValue(whole);
                break;
            case string text:
                _writer.WriteStringValue(text);
                break;
            case bool flag:
                _writer.WriteBooleanValue(flag);
                break;
            case float number when float.IsFinite(number):
                _writer.WriteNumberValue(number);
                break;
            case double number when double.IsFinite(number):
                _writer.WriteNumberValue(number);
                break;
            // NaN and the infinities are no JSON numbers, so they go out as text, which FieldJson
            // parses back.
            case float or double:
                _writer.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
            case DateTime time:
                _writer.WriteStringValue(time);
                break;
            // Takes enumerations and the other integer types. It must stand after text, flags and
            // times, which are IConvertible too.
            case IConvertible whole:
                _writer.WriteNumberValue(whole.ToDecimal(CultureInfo.InvariantCulture));
                break;
            // The element type comes from the declared type, so that a null element can be written
            // as an empty one.
            case IList list when SavedFields.ElementOf(type) is { } elementType:
                _writer.WriteStartArray();
                for (var i = 0; i < list.Count; i++)
                    WriteValue(list[i], elementType);
                _writer.WriteEndArray();
                break;
            case var record:
                WriteRecord(record);
                break;
        }
    }

    private void WriteRecord(object record)
    {
        (record as ISaveCallbacks)?.OnBeforeSave();
        _writer.WriteStartObject();
        // The fields are read only after OnBeforeSave, so what it stored in them is written.
        foreach (var (name, field) in SavedFields.Of(record.GetType()))
        {
            _writer.WritePropertyName(name);
            WriteValue(field.GetValue(record), field.FieldType);
        }
        _writer.WriteEndObject();
    }
}
