namespace Hexhold.WorldScreens;

/// <summary>An overlay over the selected squad. None is opened yet; losing the selection would close it.</summary>
public sealed class HUDSquadInfo : PopupBase;
