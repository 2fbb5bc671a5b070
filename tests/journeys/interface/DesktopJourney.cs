/*
 * Plays one launch with mouse and keyboard and checks that Escape closes windows, that clicks
 * which slip a little still count, and that drags move a scrollbar or the map. Play runs the steps
 * in a fixed order over one shared world. A step clicks on hexes or HUD buttons at once, so the
 * step before it has to leave the map uncovered and the hex unselected. The town step comes back
 * to the map by itself. The battle comes last, since nothing after it returns to the map.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The habits of a desktop player: Escape backs out, a scrollbar drags, and no click is lost.</summary>
public sealed class DesktopJourney : Journey
{
    public override string Name => "desktop";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartOnMap();
        HeroSteps.OpenHeroScreen();
        EscapeFrom("PopupHeroInventory");
        ClickHex(Forest);
        // A double click has to act as one click. On the selected forest it clears the selection,
        // and the next one selects it again and opens its window. Were both clicks of a pair
        // counted, the pair would cancel itself and the forest would still be selected here.
        DoubleClick(ScreenPointOf(Forest));
        Assert.Null(World.HexSelected);
        DoubleClick(ScreenPointOf(Forest));
        EscapeFrom("HUDHexInfo");
        SlipOntoTheHero();
        SlipAndClickAgain();

        ClickHex(Forest);
        Click("HUDHexInfo/Build");
        ChooseBuilding(BuildType.Sawmill);
        EscapeFrom("HUDHexConstruction");
        Assert.Null(HexAt(Forest).buildMap);

        DragTheBuildList();
        GoOnWhileAWindowFades();
        PanTheTownUnderTheButtons();
        GetLostAndReturn();
        SignInAndChangeLanguageInTown();

        // The second pass proves that a popup closed by Escape can be opened again from the same
        // hex.
        for (var opening = 0; opening < 2; opening++)
        {
            ClickHex(EnemyForest);
            EscapeFrom("PopupHexEnemy");
        }
        ClickHex(EnemyForest);
        // The button's place is worked out once, before the clicking starts, so the clicks go on
        // at that point until the battle is initialized.
        KeepClicking(PlaceOf("PopupHexEnemy/Action"), () => Battle is { isInitialized: true }, "the attack");
        WaitForBattle();
        Click("ResponsiveUICanvas/Pause");
        EscapeFrom("PopupOptionsBattle");
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Checks only that the named popup is gone. What lies behind it, such as an unbuilt hex or the
    /// time scale, is for the caller to assert.
    /// </summary>
    private static void EscapeFrom(string popup)
    {
        Find(popup);
        WaitSeconds(0.5f);
        PressKey(Key.Escape);
        WaitUntil(() => !IsShown(popup), $"Escape to close {popup}", 2);
    }

    private static void SlipOntoTheHero()
    {
        var hero = ScreenPointOf(User.CurrentHero!.Position + Vector3.UnitY * 2);
        // Steps away from the hero by DoubleClickSlip, 0 to 9 times, up to the first spot whose
        // ray hits nothing. One step back towards the hero the ray still hit, so a double click
        // that drifts by that much begins beside the hero and ends on him. First throws if no spot
        // is free.
        var beside = Enumerable
            .Range(0, 10)
            .Select(slips => hero - DoubleClickSlip * slips)
            .First(spot => !Physics.Raycast(MapCamera.ScreenPointToRay(spot), out _, 1));
        DoubleClick(beside);
        EscapeFrom("HUDHexInfo");
    }

    private static void SlipAndClickAgain()
    {
        WaitForCamera();
        var forest = ScreenPointOf(Forest);
        // Four quick clicks, slipping by 6 or 0, must leave the window open. Toggled one by one
        // from a closed window, they would end with it closed.
        foreach (var slip in (int[])[6, 0, 6, 0])
        {
            Press(forest);
            MoveTo(forest + new Vector2(slip, 0), frames: 2);
            Release();
            WaitFrames(6);
        }
        EscapeFrom("HUDHexInfo");

        // A hand that slips just as it lets go has dragged the map, too.
        WaitForCamera();
        Press(ScreenPointOf(Forest));
        // A move of 12 makes a drag, where the 6 above was still a click.
        Input.ReportMove(Input.MousePosition + new Vector2(12, 0));
        Release();
        Assert.Null(World.HexSelected);
    }

    private static void DragTheBuildList()
    {
        Click("HUD/Build");
        Click("PopupBuildingList/Economics");
        WaitSeconds(0.5f);
        var thumb = (RectObject)Find("PopupBuildingList/Thumb");
        var grip = thumb.ScreenRect.Center;
        Drag(grip, grip + new Vector2(500, 0));
        Assert.Equal(grip.X + 500, thumb.ScreenRect.Center.X, 2f);
        EscapeFrom("PopupBuildingList");
    }

    private static void GoOnWhileAWindowFades()
    {
        Click("HUD/Build");
        Click("PopupBuildingList/Close");
        ClickAt(ScreenPointOf(Forest));
        Assert.Equal(HexAt(Forest), World.HexSelected);
        HexEvents.HexUnselect.Send();

        Click("HUD/Build");
        // Both are read while the list is open and the map at rest; afterwards the button fades
        // and the map moves.
        var (place, before) = (PlaceOf("PopupBuildingList/Close"), ScreenPointOf(Forest));
        ClickAt(place);
        Drag(place, place - new Vector2(300, 0));
        WaitForCamera();
        Assert.InRange(before.X - ScreenPointOf(Forest).X, 200, 400);
        // Brings the camera back home, where the next step looks for its bubble.
        CameraEvents.CameraTarget.Send(HexAt(MapLayers.Home).Object);
        WaitForCamera();
    }

    private static void PanTheTownUnderTheButtons()
    {
        var bubble = HexOverlay.Find<HUDHexItems>(HexAt(MapLayers.Home))!;
        // The way from the bubble's button to the shop button: dragging the map by it puts the
        // bubble under the HUD, where it must fade to 0, and dragging back must restore it to 1.
        var way = PlaceOf("HUD/Shop") - PlaceOf($"{bubble.Object.Name}/Button");
        var grip = ScreenPointOf(EnemyForest);
        foreach (var (pan, alpha) in (ReadOnlySpan<(Vector2, float)>)[(way, 0), (-way, 1)])
        {
            Press(grip);
            // The grip moves along with the map, so the second press starts where the first drag
            // ended.
            MoveTo(grip += pan);
            WaitSeconds(1);
            Assert.Equal(alpha, bubble.Require<AlphaGroup>().Alpha);
            Release();
            WaitForCamera();
        }
    }

    private static void GetLostAndReturn()
    {
        Assert.False(IsShown("WayHome/Home"));
        CameraEvents.CameraTargetPoint.Send(new Vector3(250, 0, 180));
        WaitForCamera();
        Picture("lost");
        Click("WayHome/Home");
        WaitForCamera();
        Assert.False(IsShown("WayHome/Home"));
    }

    private static void SignInAndChangeLanguageInTown()
    {
        GoToTown();
        Click("Options");
        var name = CoreManager.Instance.ServerManager.ProfileController.Model.Username.Value;
        Click("Account/Social");
        WaitUntil(() => IsShown("SocialConnected"), "the account to be linked");
        WaitSeconds(3);
        // Linking an account must not replace the player's name.
        Assert.Equal(name, CoreManager.Instance.ServerManager.ProfileController.Model.Username.Value);
        Click("ChangeName");
        Click(WaitFor<TextInput>());
        Type(new string('W', 20));
        Click("PopupChangeName/Change");
        Click("Language/Next");
        EscapeFrom("PopupOptionsTown");
        WaitSeconds(3);
        Picture("town-in-russian");
        Assert.True(IsShown("HUD/Map"));
        GoToMap();
    }
}
