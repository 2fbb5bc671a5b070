namespace Hexhold.WorldMap;

/// <summary>The battle records of the world's cells, with the constants that turn them into battles.</summary>
public sealed class BattleLayerData() : GenericLayerData<BattleHexData>(MapType.Battle)
{
    public BattleGeneratorConst generatorConst = new();
    public bool checkRewards;

    public override bool IsStrictDataChecking() => checkRewards;
}
