namespace Hexhold.WorldScreens;

/// <summary>An overlay that keeps its size at any zoom, and that closes as a window does.</summary>
public abstract class HexInfoOverlay : HexOverlay
{
    protected HexInfoOverlay() => (_attributes.IsHUD, _attributes.IsCloseByTap) = (false, true);

    private protected override bool ScalesWithZoom => false;
}
