using System.Runtime.Serialization;

namespace Hexhold.Obsolete36.Parameters;

/// <summary>A record kept as a JSON file: first a copy of a bundled text, later of the backend's.</summary>
public sealed class JSONPacker<T>(string assetFileName)
    where T : class
{
    private const string BundledFolder = "legacy/";
    private const string LogPrefix = "[JSONPacker] ";

    private int _hash;

    /// <summary>Null before <see cref="Load"/>.</summary>
    public T Value { get; private set; } = null!;

    /// <summary>Strips a text of white space and of zero fractions, so that equal records give equal texts.</summary>
    public static string ClearString(string str) =>
        str.Replace("\r", "")
            .Replace("\n", "")
            .Replace(" ", "")
            .Replace(".0,", ",")
            .Replace(".0]", "]")
            .Replace(".0}", "}");

    /// <exception cref="SerializationException">The text is no such record.</exception>
    public static T DeserializeJSONString(string? jsonText)
    {
        try
        {
            return Json.Read<T>(jsonText!) ?? throw new FormatException("The text holds no record.");
        }
        catch (Exception e)
        {
            throw new SerializationException($"Json deserialization failed: {e.Message}\nCallstack: {e.StackTrace}", e);
        }
    }

    /// <summary>Reads the file; when it is missing or damaged, the bundled text takes its place.</summary>
    public void Load()
    {
        var exists = FilePrefs.Exists(assetFileName);
        Log.Info(LogPrefix + (exists ? "File exist." : "File not exist."));
        if (exists && TryLoadFile())
            return;
        var bundled = Content.ReadText(BundledFolder + assetFileName);
        Take(bundled);
        Store(bundled);
    }

    /// <summary>Fetches the backend's settings unless the hash of its title data of that name is the loaded text's.</summary>
    public void Upgrade(string name) =>
        PlayFabWrapper.TitleDataHash(
            name,
            hash =>
            {
                if (hash != _hash)
                    PlayFabWrapper.GetSettings(TakeFromServer);
            },
            null
        );

    // The record is no secret, so its stored form is the text itself.
    private static string EncryptJson(string text) => text;

    private static string DecryptJson(string text) => text;

    private bool TryLoadFile()
    {
        try
        {
            Take(DecryptJson(FilePrefs.GetString(assetFileName)));
            return true;
        }
        catch (Exception e) when (e is SerializationException || SafeFile.IsDiskFailure(e))
        {
            FilePrefs.SetAside(assetFileName, (e.InnerException ?? e).Message);
            return false;
        }
    }

    private void TakeFromServer(string? text)
    {
        try
        {
            Take(text);
            Store(text!);
        }
        catch (SerializationException e)
        {
            Log.Error($"{LogPrefix}The server's text is ignored. {e.Message}");
        }
    }

    private void Take(string? text)
    {
        Value = DeserializeJSONString(text);
        _hash = JavaString.HashCode(text);
    }

    private void Store(string text)
    {
        try
        {
            FilePrefs.SetString(assetFileName, EncryptJson(text));
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"{LogPrefix}Could not save: {e.Message}");
        }
    }
}
