namespace Hexhold.Backend;

/// <summary>Reports the showing and closing of the popup that it sits on.</summary>
public sealed class AnalyticsPopupEventSender : Component
{
    internal UIGroupIds _popupId;

    protected override void OnEnable() => Report(handler => handler.PopupShowEvent(_popupId));

    protected override void OnDisable() => Report(handler => handler.PopupCloseEvent(_popupId));

    private void Report(Action<IUIEventHandler> report)
    {
        if (_popupId == UIGroupIds.NotAssigned)
            Log.Error("Popup Id not assigned for " + Name);
        else
            AppEventCenter.Invoke(report);
    }
}
