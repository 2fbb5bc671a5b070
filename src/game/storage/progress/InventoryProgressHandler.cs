/*
 * Carries one inventory part as JSON text, taken from GameDataParser only when a dirty record is
 * exported. A clean record exports the text it already holds, from an import, a copy or an earlier
 * export.
 */
namespace Hexhold.Storage;

/// <summary>One part of an inventory, kept as ready JSON text.</summary>
public sealed class InventoryProgressHandler(SaveKeyType saveKeyType) : ProgressHandler
{
    /// <summary>
    /// CreateEmptyClone needs a constructor without parameters; its clones therefore have the key
    /// None.
    /// </summary>
    public InventoryProgressHandler()
        : this(SaveKeyType.None) { }

    public SaveKeyType SaveKeyType { get; } = saveKeyType;
    public string? JsonString { get; set; }

    public string GetDataFromInventory() => GameDataParser.GetJsonForSave(SaveKeyType);

    protected override void Clear_internal() => JsonString = null;

    protected override void SetDefault_internal() => JsonString = null;

    /// <summary>
    /// A damaged text leaves JsonString null and makes the import fail.
    /// </summary>
    protected override bool Import_internal(string text) => (JsonString = TryDecodeImportData(text)) != null;

    protected override string? Export_internal()
    {
        // Export resets the flag only after this method returns, so it still tells here whether
        // the text is stale.
        if (isDirty)
            JsonString = GetDataFromInventory();
        return JsonString.IsNullOrEmpty() ? null : EncodeExportData(JsonString);
    }

    protected override void Copy_internal(ProgressHandler other) =>
        JsonString = ((InventoryProgressHandler)other).JsonString;

    protected override bool IsSameContent_internal(ProgressHandler other) =>
        JsonString == ((InventoryProgressHandler)other).JsonString;
}
