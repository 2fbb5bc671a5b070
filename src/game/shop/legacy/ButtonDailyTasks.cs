namespace Hexhold.Shopping;

/// <summary>Makes the button that it sits on open the daily tasks.</summary>
public sealed class ButtonDailyTasks : Component
{
    public void Click() => PopupDailyTasks.Open();

    protected override void OnCreate() => Require<Button>().Clicked += Click;
}
