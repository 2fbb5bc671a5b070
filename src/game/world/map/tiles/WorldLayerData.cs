namespace Hexhold.WorldMap;

/// <summary>The terrain records of the world's cells.</summary>
public sealed class WorldLayerData() : GenericLayerData<WorldHexData>(MapType.World);
