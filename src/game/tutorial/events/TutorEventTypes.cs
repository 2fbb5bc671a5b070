namespace Hexhold.Tutoring;

/// <summary>The kinds of tutorial event. The high 16 bits are one of the <see cref="TutorEventGroups"/>.</summary>
public enum TutorEventTypes : uint
{
    None = 0,

    /// <summary>In a condition: it holds at once.</summary>
    Auto = 1,

    TutorMaskClicked = TutorEventGroups.Tutor,
    TutorCustomMessage,

    /// <summary>In a condition: any event whose name occurs within the condition's text.</summary>
    AnyNameFromList = TutorEventGroups.Tutor + 100,

    UIPointerEnter = TutorEventGroups.UIPointer,
    UIPointerExit,
    UIPointerDown,
    UIPointerUp,
    UIPointerClick,

    UIDragInitialize = TutorEventGroups.UIDrag,
    UIDragBegin,
    UIDrag,
    UIDragEnd,
    UIDrop,

    UIChoiceUpdateSelected = TutorEventGroups.UIChoice,
    UIChoiceSelect,
    UIChoiceDeselect,

    UINavigationScroll = TutorEventGroups.UINavigation,
    UINavigationMove,
    UINavigationSubmit,
    UINavigationCancel,

    ComponentStart = TutorEventGroups.Lifetime,
    ComponentEnable,
    ComponentDisable,
    ComponentDestroy,
}
