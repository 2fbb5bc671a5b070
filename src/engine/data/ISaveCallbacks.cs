namespace Hexhold.Engine;

/// <summary>A record that converts to and from its saved fields around <see cref="FieldJson"/>.</summary>
public interface ISaveCallbacks
{
    /// <summary>Called before the record's fields are written.</summary>
    void OnBeforeSave();

    /// <summary>Called after the record's fields were read.</summary>
    void OnAfterLoad();
}
