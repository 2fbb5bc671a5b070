using System.Buffers;
using System.Globalization;
using System.Text.Json;

namespace Hexhold.Engine;

/// <summary>Integers, floats and texts by key, kept in one file of the data directory.</summary>
public static class Prefs
{
    /// <summary>The file's name within the data directory.</summary>
    public const string FileName = "preferences.json";

    private static readonly Dictionary<string, object> Loaded = [];
    private static string? _directory;
    private static bool _isDirty;

    private static string FilePath => Path.Combine(_directory!, FileName);

    private static Dictionary<string, object> Values
    {
        get
        {
            if (_directory != Application.DataDirectory)
                Reload();
            return Loaded;
        }
    }

    /// <summary>The integer under a key, or the default when the key holds none.</summary>
    public static int GetInt(string key, int defaultValue = 0) =>
        Values.GetValueOrDefault(key) is int value ? value : defaultValue;

    /// <summary>The float under a key, or the default when the key holds none.</summary>
    public static float GetFloat(string key, float defaultValue = 0) =>
        Values.GetValueOrDefault(key) is float value ? value : defaultValue;

    /// <summary>The text under a key, or the default when the key holds none.</summary>
    public static string GetString(string key, string defaultValue = "") =>
        Values.GetValueOrDefault(key) as string ?? defaultValue;

    /// <summary>Puts an integer under a key.</summary>
    public static void SetInt(string key, int value) => Set(key, value);

    /// <summary>Puts a float under a key.</summary>
    public static void SetFloat(string key, float value) => Set(key, value);

    /// <summary>Puts a text under a key; null is kept as an empty text.</summary>
    public static void SetString(string key, string? value) => Set(key, value ?? "");

    /// <summary>Whether the key holds a value of any kind.</summary>
    public static bool HasKey(string key) => Values.ContainsKey(key);

    /// <summary>Removes a key.</summary>
    public static void DeleteKey(string key)
    {
        if (Values.Remove(key))
            _isDirty = true;
    }

    /// <summary>Removes every key.</summary>
    public static void DeleteAll()
    {
        Values.Clear();
        _isDirty = true;
    }

    /// <summary>Writes the changes. A disk failure is logged, and the next save tries again.</summary>
    public static void Save()
    {
        if (!_isDirty || _directory != Application.DataDirectory)
            return;
        try
        {
            SafeFile.Write(FilePath, Serialize());
            _isDirty = false;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[Prefs] Could not save: {e.Message}");
        }
    }

    /// <summary>Drops unsaved changes and reads the file again.</summary>
    public static void Reload()
    {
        _directory = Application.DataDirectory;
        _isDirty = false;
        Loaded.Clear();
        if (SafeFile.Read(FilePath) is not { } content)
            return;
        try
        {
            Parse(content);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            SafeFile.Reject(FilePath, e.Message);
            _isDirty = true;
        }
    }

    private static void Set(string key, object value)
    {
        if (value.Equals(Values.GetValueOrDefault(key)))
            return;
        Loaded[key] = value;
        _isDirty = true;
    }

    /// <summary>Reads entry by entry, so that those before any damage are kept.</summary>
    private static void Parse(byte[] content)
    {
        var reader = new Utf8JsonReader(content);
        if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("The file holds no object.");
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.GetString()!;
            reader.Read();
            Loaded[key] = reader.TokenType switch
            {
                JsonTokenType.Number => reader.GetInt32(),
                JsonTokenType.StartArray => ReadFloat(ref reader),
                _ => reader.GetString() ?? "",
            };
        }
    }

    // A float stands as a text in brackets: that tells it from an integer, and JSON has no infinite numbers.
    private static float ReadFloat(ref Utf8JsonReader reader)
    {
        reader.Read();
        var value = float.Parse(reader.GetString() ?? "", CultureInfo.InvariantCulture);
        reader.Read();
        return value;
    }

    private static ReadOnlySpan<byte> Serialize()
    {
        var buffer = new ArrayBufferWriter<byte>();
        using var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Indented = true });
        writer.WriteStartObject();
        foreach (var (key, value) in Loaded)
        {
            writer.WritePropertyName(key);
            if (value is int whole)
                writer.WriteNumberValue(whole);
            else if (value is float number)
                writer.WriteRawValue($"[\"{number.ToString(CultureInfo.InvariantCulture)}\"]");
            else
                writer.WriteStringValue((string)value);
        }
        writer.WriteEndObject();
        writer.Flush();
        return buffer.WrittenSpan;
    }
}
