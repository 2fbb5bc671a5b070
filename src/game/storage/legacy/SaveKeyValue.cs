namespace Hexhold.Storage;

/// <summary>A saved text under the kind of inventory it describes.</summary>
public sealed class SaveKeyValue
{
    public SaveKeyType key;
    public string value = "";
}
