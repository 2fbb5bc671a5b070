/*
 * Passes each click on the button to the UI event handlers under the id set in _buttonId. The id
 * is read at the click, so it may be assigned after the component is created; without one, an
 * error naming the button and its parent is logged instead.
 */
namespace Hexhold.Backend;

/// <summary>Reports the clicks of the button that it sits on.</summary>
public sealed class AnalyticsButtonClickEventSender : Component
{
    internal ButtonIds _buttonId;

    protected override void OnCreate() => Object.Require<Button>().Clicked += Report;

    private void Report()
    {
        if (_buttonId != ButtonIds.NotAssigned)
        {
            AppEventCenter.Invoke<IUIEventHandler>(handler => handler.ButtonClickEvent(_buttonId));
            return;
        }
        var parent = Object.Parent is null ? "" : ", parent=" + Object.Parent.Name;
        Log.Error($"{nameof(AnalyticsButtonClickEventSender)}: Button Id not assigned for {Name}{parent}");
    }
}
