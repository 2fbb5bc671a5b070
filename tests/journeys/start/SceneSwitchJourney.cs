/*
 * Walks from the map to the town, back, and through the options popup, while a Reports handler
 * notes the window events that analytics would receive. The final assertion compares the whole
 * list, so a missing, repeated or reordered event fails it.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The town can be loaded from anywhere, and analytics hears of each scene and popup once.</summary>
public sealed class SceneSwitchJourney : Journey
{
    public override string Name => "scene-switch";

    protected override Action[] Launches => [Switch];

    private static void Switch()
    {
        var reports = new Reports();
        // Registered before the game starts, or the first scene load would go unnoticed.
        AppEventCenter.AddEventHandler(reports);
        StartOnMap();

        SceneLoader.LoadTownScene();
        // The town can be loaded while the loading screen still covers it, so both are awaited.
        WaitUntil(() => Scenes.IsLoaded(TownScene.Name) && !SceneLoader.IsActiveSplachScreen(), "the town");
        WaitSeconds(1);
        Picture("town");
        GoToMap();
        Click("Options");
        Dismiss(WaitFor<PopupOptionsTown>());

        Assert.Equal(["HexMap", "HexMap", "Town", "+PopupOptionsTown", "-PopupOptionsTown"], reports.Windows);
    }

    /// <summary>
    /// Scenes are noted bare, popups with a plus when shown and a minus when closed. Clicks and
    /// tutorial steps are left out.
    /// </summary>
    private sealed class Reports : IUIEventHandler
    {
        public List<string> Windows { get; } = [];

        public void SceneLoadEvent(UIGroupIds group) => Windows.Add($"{group}");

        public void PopupShowEvent(UIGroupIds group) => Windows.Add($"+{group}");

        public void PopupCloseEvent(UIGroupIds group) => Windows.Add($"-{group}");

        public void ButtonClickEvent(ButtonIds button) { }

        public void TutorStepStartEvent(TutorStepIds step) { }

        public void TutorStepCompleteEvent(TutorStepIds step) { }
    }
}
