namespace Hexhold.BattleInterface;

/// <summary>The whole seconds that a button still has to wait, written across it.</summary>
public sealed class CountdownLabel(Label label) : Component
{
    private int _shownSeconds;

    /// <summary>Shows nothing once no time is left.</summary>
    public void Show(float secondsLeft)
    {
        var seconds = Maths.CeilToInt(secondsLeft);
        if (seconds != _shownSeconds)
            label.Text = seconds > 0 ? seconds.ToString() : "";
        _shownSeconds = seconds;
    }

    internal static CountdownLabel AddTo(RectObject button, float buttonSize)
    {
        var label = button.AddValue("Seconds", "", TextStyle.Title with { Size = 40f }, buttonSize - 30f);
        return label.Object.Add(new CountdownLabel(label));
    }
}
