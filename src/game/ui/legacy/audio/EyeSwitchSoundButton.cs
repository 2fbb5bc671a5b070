namespace Hexhold.UI;

/// <summary>Marks the button that switches the view of the map.</summary>
public sealed class EyeSwitchSoundButton : Component;
