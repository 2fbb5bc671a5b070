namespace Hexhold.Campaigns;

/// <summary>Makes the button that it sits on end the cut-scene.</summary>
public sealed class CutSceneSkipButton : Component
{
    public void OnSkipButtonClick()
    {
        if (Scenes.Find<CutScene>() is { } cutScene)
            cutScene.Skip();
        else
            Log.Error("Can't skip cutscene");
    }

    protected override void OnCreate() => Object.Require<Button>().Clicked += OnSkipButtonClick;
}
