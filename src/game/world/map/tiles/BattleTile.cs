namespace Hexhold.WorldMap;

/// <summary>The battlefield on which the battle for a cell is fought.</summary>
public sealed class BattleTile : MapTileBase
{
    public BattleTileSettings? tileSettings;
    public Vector3 previewScale = Vector3.One;
    public Sprite? previewSprite;
    public string sceneName = "";
    public BattleSceneInfo sceneInfo = new();

    public override MapType mapType => MapType.Battle;

    public override bool HasErrors() =>
        tileSettings is null || string.IsNullOrWhiteSpace(sceneName) || sceneInfo.HasErrors();
}
