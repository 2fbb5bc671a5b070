/*
 * Leads the game back to a running map, first by playing the tutorial out and then by clicks. Find
 * gathers the controls a click can reach, picks an exit, a random control or a corner, clicks it
 * and waits a moment, until IsOnMap holds or the tries run out.
 */
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>Proves that the mouse leads from wherever the game is back to a running map.</summary>
internal static class WayOut
{
    private const int MostTries = 80;

    /// <summary>Controls that lead outwards, the surest first.</summary>
    private static readonly string[] Exits =
    [
        "Continue",
        "Collect",
        "Skip",
        "Accept",
        "Ok",
        "Exit",
        "Close",
        "Map",
        "ToRealm",
        "Leave",
        "Mask",
        "PopupForces/Fight",
        "Pause",
    ];

    public static bool IsOnMap =>
        SceneLoader.currentSceneType == SceneType.World
        && WorldStatic.instance is { isInitialized: true }
        && !SceneLoader.IsActiveSplachScreen()
        && !PopupManager.IsAnyPopupOpen()
        && Scenes.Find<HUDCanvas>() is { IsSwitching: false }
        && Time.Scale == 1
        && Targets.Controls<Selectable>().Any(control => control.Path.EndsWith("/Town"));

    public static void Find(Random dice, Action letHurry)
    {
        // The way out of the tutorial leads through it.
        new Journeys.Pupil { Retreats = true }.Learn();
        for (var tries = 0; !IsOnMap; tries++)
        {
            var controls = Targets.Controls<IPointerClickHandler>().ToList();
            if (tries == MostTries)
                Assert.Fail(
                    $"No way out of {Scenes.ActiveName} at time scale {Time.Scale}. A click in the middle hits "
                        + $"{Pointer.Raycast(Screen.Rect.Center)?.Path ?? "nothing"}; the controls are "
                        + string.Join(", ", controls.Select(control => control.Path))
                );

            // The order of Exits is kept, so the first match is the surest. The slash demands the
            // whole last name: "Map" does not match a control called "CampaignMap".
            var exits = Exits.SelectMany(name => controls.Where(control => control.Path.EndsWith($"/{name}"))).ToList();
            // With an exit in sight, it is clicked 3 times in 4, a random control 1 in 8 and the
            // corner 1 in 8. With controls but no exit, the last two get half each. An exit that
            // does nothing therefore cannot hold up the search for good.
            var (path, point) =
                exits.Count > 0 && dice.Next(4) > 0 ? exits[0]
                : controls.Count > 0 && dice.Next(2) > 0 ? controls[dice.Next(controls.Count)]
                : ("a corner", new Vector2(30, Screen.Height / 2));
            Log.Info($"[Monkey] frame {Time.Frame}, on the way out: click {path}");
            ClickAt(point);
            // IsOnMap searches the scene, so it is asked only on each tenth frame. Running out of
            // time here just leads to the next try.
            TryWaitUntil(() => Time.Frame % 10 == 0 && IsOnMap, seconds: 0.6f);
            letHurry();
        }
    }
}
