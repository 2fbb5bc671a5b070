namespace Hexhold.WorldScreens;

/// <summary>A counter that can hold back points still flying towards it, and then count up to them.</summary>
public abstract class UIViewer : Component
{
    /// <summary>The share of the way that a count advances each frame.</summary>
    public float progressDelta = 0.03f;
    public Label valueText = null!;

    private int reservedPoints;
    private int _runningCounts;

    public int currentValue { get; protected set; }
    public int endValue { get; private set; }
    public bool IsReserved { get; private set; }
    public virtual Item? Item => null;

    /// <summary>Reads the value from the game's state and shows it.</summary>
    public abstract void UpdateValueImmediately();

    public virtual void ViewerUpdate()
    {
        if (!IsReserved)
            valueText.Text = Numerals.Of(currentValue);
    }

    public void SetReservePoints(int reservedPoints, bool changeCurrentValue)
    {
        if (reservedPoints == 0)
            return;
        this.reservedPoints += reservedPoints;
        if (changeCurrentValue)
            currentValue -= reservedPoints;
        ViewerUpdate();
        IsReserved = true;
    }

    public void RestoreReservePoints()
    {
        if (reservedPoints != 0)
            ChangeReservedPoints(reservedPoints);
    }

    /// <summary>Counts up part of the reserve, and answers how much stays reserved.</summary>
    public int ChangeReservedPoints(int deltaReservedPoints)
    {
        StartRoutine(DoValueTo(currentValue + deltaReservedPoints));
        return reservedPoints -= deltaReservedPoints;
    }

    public IEnumerator DoValueTo(int requiredValue)
    {
        endValue = requiredValue;
        var start = currentValue;
        _runningCounts++;
        for (var progress = 0f; progress < 1; )
        {
            yield return null;
            progress += progressDelta;
            currentValue = progress < 1 ? (int)Maths.Lerp(start, endValue, progress) : endValue;
            valueText.Text = Numerals.Of(currentValue);
        }

        // Whatever was spent or won during the count was not shown, so the last count ends on the truth.
        if (--_runningCounts == 0 && reservedPoints == 0)
        {
            IsReserved = false;
            UpdateValueImmediately();
        }
    }

    protected void RefreshOn(params EventChannel[] events)
    {
        foreach (var each in events)
            each.Subscribe(UpdateValueImmediately);
    }

    protected void Show(int value)
    {
        if (IsReserved)
            return;
        currentValue = value;
        ViewerUpdate();
    }

    protected override void OnStart() => UpdateValueImmediately();
}
