namespace Hexhold.Backend;

/// <summary>What happened to a window. A scene load and a popup showing share a code.</summary>
public enum UIEventActionIds
{
    SceneLoad = 0,
    PopupShow = 0,
    PopupClose = 1,
    TutorStepStart = 2,
    TutorStepComplete = 3,
}
