namespace Hexhold.WorldMap;

/// <summary>A cell of the town.</summary>
public sealed class TownTile : MapTileBase
{
    public override MapType mapType => MapType.Town;

    public override bool HasErrors() => false;
}
