namespace Hexhold.Shopping;

/// <summary>A task or a category: something that is drawn by a weight, which grows while it is passed over.</summary>
public abstract class WeightedObject
{
    public int id;

    /// <summary>The weight after being drawn, and the least that it ever has.</summary>
    public float weightDefault = 1;
    public float weightGrowth = 0.1f;

    /// <summary>Decides whether it may appear.</summary>
    public ConditionObject? condition;

    public abstract float weight { get; protected set; }

    /// <summary>A running copy rather than the definition.</summary>
    protected bool isClone { get; set; }

    /// <summary>Draws one of the candidates and updates the weights of all.</summary>
    /// <param name="roll">From 0 to 1.</param>
    public static T? Draw<T>(List<T> candidates, float roll)
        where T : WeightedObject
    {
        float left = 0;
        foreach (var candidate in candidates)
            left += candidate.weight;
        left *= roll;

        T? picked = null;
        foreach (var candidate in candidates)
        {
            left -= candidate.weight;
            if (left <= 0 || candidate == candidates[^1])
                picked ??= candidate;
            candidate.UpdateWeight(picked == candidate);
        }
        return picked;
    }

    public void UpdateWeight(bool isSelected) => weight = isSelected ? weightDefault : weight + weightGrowth;

    /// <exception cref="GameDesignException">Names the first fault.</exception>
    public virtual void CheckConfig()
    {
        (id < 1).GameDesignException($"Invalid id in {this}");
        (!(weightDefault > 0 && weightGrowth > 0)).GameDesignException(
            $"Invalid weights in {this}: \n\t weightDefault={weightDefault}\n\t weightGrowth={weightGrowth}"
        );
    }

    public sealed override string ToString() => isClone ? $"Cloned-{Describe()}" : Describe();

    protected abstract string Describe();

    /// <summary>Whether a saved record is its own; another's is reported.</summary>
    protected bool Owns(int recordId)
    {
        if (recordId != id)
            Log.Error($"Cannot use progress id={recordId} for {this}");
        return recordId == id;
    }
}
