namespace Hexhold.Storage;

/// <summary>One object kept as enciphered JSON in a file. It loads when made and saves on request; neither throws.</summary>
public class SerializedObjectFile<T>
    where T : class, new()
{
    private readonly string _filename;
    private readonly string _debugName;
    private readonly bool _useFullJson;

    public SerializedObjectFile(string filename, string debugName, bool useFullJson, T? data = null)
    {
        _filename = filename;
        _debugName = debugName;
        _useFullJson = useFullJson;

        // What is about to replace the file's content need not wait for that to be read.
        if (data is null)
            LoadFromFile();
        else
            Data = data;
    }

    public T Data { get; set; }

    /// <summary>The last load found an object in the file.</summary>
    public bool isLoaded { get; private set; }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(Data))]
    public void LoadFromFile()
    {
        T? loaded = null;
        try
        {
            if (FilePrefs.GetStringSafe(_filename) is { Length: > 0 } json)
                loaded = _useFullJson ? Json.Read<T>(json) : FieldJson.Read<T>(json);
        }
        catch (Exception e)
        {
            Log.Error($"{_debugName}: Can't load data from file {_filename}. Exception: {e.Message}");
            if (!SafeFile.IsDiskFailure(e))
                FilePrefs.Reject(_filename, e.Message);
        }
        isLoaded = loaded != null;
        Data = loaded ?? new T();
    }

    public bool SaveToFile()
    {
        try
        {
            FilePrefs.SetStringSafe(_filename, _useFullJson ? Json.Write(Data) : FieldJson.Write(Data));
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"{_debugName}: Can't save data to file {_filename}. Exception: {e.Message}");
            return false;
        }
    }
}
