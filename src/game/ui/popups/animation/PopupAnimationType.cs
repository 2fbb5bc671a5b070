namespace Hexhold.UI;

/// <summary>The ways a popup can enter and leave.</summary>
public enum PopupAnimationType
{
    None,
    SizeWow,
    MoveDownUp,
    MoveFacebook,
    FullScreen,
}
