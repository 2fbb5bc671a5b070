using System.Text.Json;

namespace Hexhold.Storage;

/// <summary>A progress record whose content is one object, exported as JSON in the record envelope.</summary>
public abstract class JsonProgressHandler<T> : ProgressHandler
    where T : class, new()
{
    protected T Content { get; set; } = new();

    protected string Serialize() => FieldJson.Write(Content);

    protected override void Clear_internal() => Content = new T();

    protected override void SetDefault_internal() => Content = new T();

    protected override bool Import_internal(string text)
    {
        if (TryDecodeImportData(text) is not { } json)
            return false;
        try
        {
            Content = FieldJson.Read<T>(json);
            return true;
        }
        catch (JsonException)
        {
            LogError("Failed to deserialize json: " + json);
            return false;
        }
    }

    protected override string Export_internal() => EncodeExportData(Serialize());

    protected override void Copy_internal(ProgressHandler other) => Content = ((JsonProgressHandler<T>)other).Content;

    /// <summary>Records that never leave the device have nothing to differ from.</summary>
    protected override bool IsSameContent_internal(ProgressHandler other) => true;
}
