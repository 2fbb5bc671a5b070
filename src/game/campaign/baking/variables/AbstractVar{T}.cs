namespace Hexhold.CampaignMapBaking;

/// <summary>A variable that fails the bake if it is read when cleared, or when it refers to nothing.</summary>
public abstract class AbstractVar<T> : AbstractVar
{
    protected T? value;

    public bool isCleared { get; set; }

    /// <summary>Writing clears the variable first, which releases a texture that it held.</summary>
    public T Value
    {
        get
        {
            if (isCleared)
                ThrowException("Value is missing (cleared).");
            if (Helper.IsMissing(value))
                ThrowException("Value is missing (null).");
            return value;
        }
        set
        {
            Clear();
            (this.value, isCleared) = (value, false);
        }
    }

    public override void Clear() => (value, isCleared) = (default, true);
}
