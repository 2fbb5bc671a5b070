namespace Hexhold.App;

/// <summary>The kinds of scene.</summary>
public enum SceneType
{
    None,
    CutScene,
    MainMenu,
    CampaignMap,
    Battle,
    Town,
    World,
}
