namespace Hexhold.Backend;

/// <summary>Hears of scenes, popups, buttons and tutorial steps.</summary>
public interface IUIEventHandler
{
    void SceneLoadEvent(UIGroupIds group);
    void PopupShowEvent(UIGroupIds group);
    void PopupCloseEvent(UIGroupIds group);
    void ButtonClickEvent(ButtonIds button);
    void TutorStepStartEvent(TutorStepIds step);
    void TutorStepCompleteEvent(TutorStepIds step);
}
