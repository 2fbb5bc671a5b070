/*
 * Defines the life of a progress record: its identity, its content and the isValid and isDirty
 * flags. Init names the record; SetDefault, Import or Copy then gives it content and makes it
 * valid, and only then does Export yield text. The public methods do the checks and keep the
 * flags, while subclasses supply the matching _internal steps that handle the content. SetDirty
 * reports a change through the callback, and a later Export resets the flag.
 */
namespace Hexhold.Storage;

/// <summary>A piece of progress that the <see cref="UserDataService"/> keeps in a file and, given a key, on the backend.</summary>
public abstract class ProgressHandler
{
    /// <summary>The most bytes that a record may inflate to.</summary>
    protected const int DecompressionLimit = 101_376;

    private Action<ProgressHandler>? _onBecameDirty;

    public string DebugName { get; private set; } = "";

    /// <summary>The record's key in the backend's user data; null for a record kept only on the device.</summary>
    public string? PlayFabKey { get; private set; }

    public string FileName { get; private set; } = "";
    public bool isDirty { get; internal set; }
    public bool isValid { get; private set; }

    public ProgressHandler Init(string debugName, string? playfabKey, string? fileName = null)
    {
        DebugName = debugName;
        PlayFabKey = playfabKey;
        // Without a file name the backend key serves as one, so a record that has neither gets an
        // empty name.
        FileName = fileName ?? playfabKey ?? "";
        return this;
    }

    /// <summary>
    /// Copies the identity only, not the callback, content or flags; null changes nothing.
    /// </summary>
    public void InitAs(ProgressHandler? other)
    {
        if (other != null)
            Init(other.DebugName, other.PlayFabKey, other.FileName);
    }

    public void SetOnBecameDirtyCallback(Action<ProgressHandler> callback) => _onBecameDirty = callback;

    /// <summary>
    /// Calls back each time, even if the record is already dirty.
    /// </summary>
    public void SetDirty()
    {
        isDirty = true;
        _onBecameDirty?.Invoke(this);
    }

    public void SetDefault()
    {
        SetDefault_internal();
        (isDirty, isValid) = (false, true);
    }

    /// <summary>
    /// Drops the content and makes the record invalid, so Export returns null until new content
    /// arrives.
    /// </summary>
    public void Clear()
    {
        Clear_internal();
        (isDirty, isValid) = (false, false);
    }

    /// <summary>Replaces the content; a text that cannot be used leaves the record invalid.</summary>
    public void Import(string? text)
    {
        // Clearing first means that a failed import leaves an empty record rather than the old
        // content.
        Clear();
        isValid = !text.IsNullOrEmpty() && Import_internal(text);
    }

    public string? Export()
    {
        // An invalid record keeps its dirty flag, as nothing was exported.
        if (!isValid)
            return null;
        var text = Export_internal();
        // Must follow Export_internal, which may read the flag to decide whether to refresh its
        // text.
        isDirty = false;
        return text;
    }

    /// <summary>Takes over another record's content object, which the two then share.</summary>
    public void Copy(ProgressHandler? other)
    {
        if (!IsValid(other))
        {
            LogError("Copy(): copying failed, another progress is invalid");
            return;
        }
        // Also resets isDirty, so a copied record counts as unchanged until the next SetDirty.
        Clear();
        Copy_internal(other);
        isValid = true;
    }

    /// <summary>
    /// False can mean either different content or that one of the records is invalid; the second
    /// case is logged.
    /// </summary>
    public bool IsSameContent(ProgressHandler? other)
    {
        if (!IsValid(other))
            LogError("IsSameAs(): comparison failed, another progress is invalid");
        else if (!isValid)
            LogError("IsSameAs(): comparison failed, this progress is invalid");
        else
            return IsSameContent_internal(other);
        return false;
    }

    /// <summary>
    /// Compares the backend keys and not the classes, so two records without a key match as well.
    /// </summary>
    public bool IsSameType(ProgressHandler? other) => other != null && other.PlayFabKey == PlayFabKey;

    public ProgressHandler? FindSameTypeInList(IEnumerable<ProgressHandler>? list) => list?.FirstOrDefault(IsSameType);

    public ProgressHandler CreateEmptyClone()
    {
        // Creates the runtime class, which needs a public constructor without parameters. The
        // clone has the same names and key but is invalid and has no callback.
        var clone = (ProgressHandler)Activator.CreateInstance(GetType())!;
        clone.InitAs(this);
        return clone;
    }

    public string GetDebugName() => $"[Progress: {DebugName}]";

    protected abstract void Clear_internal();
    protected abstract void SetDefault_internal();
    /// <summary>
    /// Gets a text that is not empty, after the old content was cleared; returning false makes the
    /// record invalid.
    /// </summary>
    protected abstract bool Import_internal(string text);
    protected abstract string? Export_internal();
    protected abstract void Copy_internal(ProgressHandler other);
    protected abstract bool IsSameContent_internal(ProgressHandler other);

    protected void LogWarning(string message) => Log.Warning($"{GetDebugName()} {message}");

    protected void LogError(string message) => Log.Error($"{GetDebugName()} {message}");

    /// <summary>Wraps a text in the record envelope: tight bytes, compressed, as Base64.</summary>
    protected static string EncodeExportData(string text) =>
        Convert.ToBase64String(Compressor.Compress(text.ToByteArrayUnsafe(StringType.Tight)));

    /// <summary>Unwraps the record envelope; null when it is damaged.</summary>
    protected string? TryDecodeImportData(string encoded)
    {
        try
        {
            // Reverses EncodeExportData step by step, with a bound on the inflated size.
            // Exceptions that IsDamage does not recognise pass through to the caller.
            return Compressor
                .Decompress(Convert.FromBase64String(encoded), DecompressionLimit)
                .ToStringUnsafe(StringType.Tight);
        }
        catch (Exception e) when (FilePrefs.IsDamage(e))
        {
            LogError("Failed to decode import data: " + e.Message);
            return null;
        }
    }

    private bool IsValid([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ProgressHandler? other)
    {
        if (other is null)
        {
            LogError("IsValid(): another progress is null");
            return false;
        }
        // An exact match of classes lets Copy_internal and IsSameContent_internal cast without
        // checking. A mismatch throws, whereas a null or invalid record is only logged and gives
        // false.
        if (other.GetType() != GetType())
            throw new ArgumentException(
                $"{GetDebugName()} IsValid(): wrong type of another progress: {other.GetDebugName()}"
            );
        if (!other.isValid)
            LogError("IsValid(): another progress is invalid");
        return other.isValid;
    }
}
