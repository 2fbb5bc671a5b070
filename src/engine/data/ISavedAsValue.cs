namespace Hexhold.Engine;

/// <summary>A struct that <see cref="FieldJson"/> saves as one plain value, and rebuilds by its constructor from that.</summary>
public interface ISavedAsValue
{
    /// <summary>The number or flag that stands for the struct.</summary>
    object SavedValue { get; }
}
