/*
 * Holds the records in a public list and answers a table's questions about them with defaults,
 * which a subclass overrides where needed.
 */
namespace Hexhold.App;

/// <summary>A list of design records that can describe itself as a table.</summary>
public abstract class ArrayAsTable<TElement>
{
    public List<TElement> array = [];

    public virtual bool isEditable => true;
    public virtual bool showDeleteColumn => true;

    public virtual bool HasErrors() => false;

    public virtual string?[]? GetHeaders() => null;

    public virtual float[]? GetColumnWeights() => null;

    public virtual bool[]? GetReadOnlyFieldMask(int row) => null;

    public virtual string[]? GetHiddenFieldNames() => null;

    /// <summary>
    /// Independent of HasErrors: overriding one leaves the other at its default.
    /// </summary>
    public virtual bool IsErrorField(int row, string fieldName) => false;

    public virtual bool CanDeleteRow(int row) => true;
}
