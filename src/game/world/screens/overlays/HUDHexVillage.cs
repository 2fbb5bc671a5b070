namespace Hexhold.WorldScreens;

/// <summary>An overlay over a village. None is opened yet; selecting a hex would close it.</summary>
public sealed class HUDHexVillage : HexOverlay;
