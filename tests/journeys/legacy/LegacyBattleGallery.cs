/*
 * Starts a battle with fog and empty sites and tries three groups of views in it: score displays,
 * a paged building bar and debugging aids. The views are hung on the battle's HUD or placed in the
 * world, set to known values, shot, and then compared with figures worked out from those values.
 * The enemy's AI is switched off first, so that it does not alter the field meanwhile. The scores
 * and the bar are removed before the next group; the aids come last and stay.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>The views that no battle places and the development aids, in a real battle under fog.</summary>
public sealed class LegacyBattleGallery() : LegacyGallery("battle")
{
    private static RectObject Hud => (RectObject)Scenes.Find(WinByPointsCondition.CanvasName)!;

    protected override void Show()
    {
        StartBattle(new BattlePlan { Fog = true, EmptySites = true });
        Battle.DisableAI(true);
        ShowScores();
        PageThroughTheBar();
        ShowAids();
    }

    private static void ShowScores()
    {
        var stage = Hud.AddRect("Stage");
        var (earned, lost) = (
            CrownView.Template.Instantiate(stage).At(-400, 100),
            CrownView.Template.Instantiate(stage).At(-150, 100)
        );
        earned.SetPoints(150);
        lost.SetPoints(450);
        earned.PlayActivateAnimation();
        lost.PlayActivateAnimation();
        var bar = ProgressBarView.AddTo(stage, 500);
        bar.Rect.Parent!.At(-275, -40);
        bar.SetProgress(0.8f, 0.3f);
        // A click on this entry spends 40 food, and its label and bar are bound to the same
        // observable value, so they must follow by themselves.
        var item = UIMenuComponent.AddTo(stage, () => Human.food.Value -= 40).At(200, 60);
        item.BindImage(0, new ObservableValue<Sprite?>(Sprites.Get("icons/food")));
        item.BindLabel(0, DataManager.GetItemBase(ItemIds.Food)!.name);
        item.BindLabel(1, Human.food, 200);
        item.BindProgressBar(0, Human.food, 200);
        WaitSeconds(1.1f);

        // Both crowns were activated above; only this one is taken back, so that one picture shows
        // both states.
        lost.PlayDeactivateAnimation();
        bar.SetProgress(0.3f, 0.3f);
        Click(item);
        Shoot("scores", 1.1f);
        // The earned crown has to end on its plate and the lost one back among the wings, with no
        // other crown in either place.
        Assert.Single(FindAll("CrownView/Plate/Crown"), crown => crown.GetInParent<CrownView>() == earned);
        Assert.Single(FindAll("CrownView/Wings/Crown"), crown => crown.GetInParent<CrownView>() == lost);
        // The bar is 500 wide and ends at 0.3, so its fill measures 500 * 0.3 = 150.
        Assert.Equal(150, bar.Rect.Size.X, 0.5f);
        // Compares with the food of this moment and not with a figure noted before the click, so
        // food gained in between does no harm.
        Assert.Equal($"{Human.food.Value} / 200", TextOf("MenuItem/Figure"));
        stage.DestroyNow();
    }

    private static void PageThroughTheBar()
    {
        var bar = BuildingFactoryUIController.Template.Instantiate(Hud);
        bar.Init(Battle.battleGraphicsRepository, Human);
        bar.InitBuildingsButtons();
        // The call stands inside the assertion but also supplies the factory that the bar is shown
        // for.
        Assert.True(BuildingAt(-18, -7).TryGetFactory(out var factory));
        bar.ShowFor(factory);
        for (var page = 0; page < 4; page++)
            Click("BuildingBar/Right");
        Shoot("building-bar");
        var last = bar.Object.GetAllInChildren<BuildingButton>().Last();
        // After four pages the last button must have come to 140 right of the middle: on a screen
        // 1920 wide, at 1100.
        Assert.Equal(Screen.Width / 2 + 140, last.Rect.ScreenRect.Center.X, 1f);
        bar.Object.Destroy();
    }

    private static void ShowAids()
    {
        var (home, enemy) = (BuildingAt(-19, 0), BuildingAt(19, 0));
        var area = SceneObject.Create("Area", null).At(home.Position.XY);
        area.Add(new BoxCollider2D { Size = new Vector2(3) });
        // The 3 by 3 box is centred on the home building, and no other building may be found in
        // it.
        Assert.Equal([home], area.Add<UIBoxCollider>().BuildingsInside);

        var path = new NavPath();
        BattleField
            .Named(new BattlePlan().Field)
            .Mesh.CalculatePath(new Vector3(-12, 0, -6), new Vector3(12, 0, -6), path);
        var drawer = DrawerPath.Template.Instantiate();
        drawer.DrawPath(path);
        // Drawing twice shows that the second path replaces the first. A path of 4 corners must
        // leave 3 pieces, not 6.
        drawer.DrawPath(path);
        BattleDebugInfo.Template.Instantiate(Hud).At(0, 250);
        var grid = FogOfWarGridDebugView.Template.Instantiate();
        Shoot("aids", 1.1f);

        Assert.Equal(path.CornerCount - 1, FindAll("Path/Piece").Count());
        // A piece lies midway between its two corners, with the ground's XZ drawn as XY: corners
        // at (-12, -6) and (-4, -6) would put the first piece at (-8, -6).
        Assert.Equal((path[0].XZ + path[1].XZ) / 2, Find("Path/Piece").Position.XY);
        Assert.Matches(@"^FPS: 6[01]\nUnits: 0", TextOf("DebugInfo"));
        // Finds the fog cell whose centre is nearest to the building in the plane, so the test
        // need not know the grid's size or origin.
        Color CellOver(Component building) =>
            grid
                .Object.GetAllInChildren<SpriteRenderer>()
                .MinBy(cell => Vector2.Distance(cell.Position.XY, building.Position.XY))!
                .Color;
        Assert.Equal((grid._visibleColor, grid._unexploredColor), (CellOver(home), CellOver(enemy)));
    }
}
