/*
 * Plays one launch on the map: zoom and pan first, then orders to the hero, then the enemy popup,
 * and last a caravan sent by hand. Play runs the stages in an order they depend on, as each leaves
 * the hero, the camera and the popups where the next one needs them. MarchOnEnemy, for example,
 * ends with PopupHexEnemy open, and MeetGuardian begins by dismissing it. Orders by drag go
 * through Lead, which checks the arrow while the pointer is still down.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The player zooms the map and leads the hero across it.</summary>
public sealed class MarchJourney : Journey
{
    private static readonly Vector2Int Sea = new(4, 6);

    public override string Name => "march";

    protected override Action[] Launches => [Play];

    private static Squad Hero => User.CurrentHero!;
    /// <summary>
    /// A refusal is read from the arrow's colour, so the arrow has to be in the scene when this is
    /// asked.
    /// </summary>
    private static bool IsArrowRefused => Scenes.Find<ArrowDirect>()!.Color == GameSettings.GetHexColorSelect(1);
    /// <summary>
    /// Worked out anew at each read from where the hero stands, so it holds only while camera and
    /// hero are at rest.
    /// </summary>
    private static Vector2 HeroOnScreen => ScreenPointOf(Hero.Position + Vector3.UnitY * 2);

    private static void Play()
    {
        StartOnMap();
        // The figures fit a step of 10 per notch, held between 40 and 160: nine notches in from 80
        // stop at 40, twenty out stop at 160, and six in from there give 100.
        foreach (var (notches, distance) in ((int, int)[])[(2, 80), (9, 40), (-20, 160), (6, 100)])
        {
            Wheel(notches);
            WaitForCamera();
            Assert.Equal(-distance, MapCamera.Object.LocalPosition.Z, 0.5f);
            Picture($"distance-{distance}");
        }

        // A pan that ends over the interface is over all the same.
        Drag(new Vector2(960, 200), PlaceOf("HUD/Money"));
        Assert.False(InputManager.isMouseDown);
        // The pan has moved the view, so it is brought back to the home hex before the hero is
        // looked for.
        CameraEvents.CameraTarget.Send(HexAt(MapLayers.Home).Object);
        WaitForCamera();

        WorldStatic.instance!.RevealEnemyHex(Sea.X, Sea.Y);
        // The lower-case position is the hero's cell, while Position is his point in the world.
        var start = Hero.position;
        DoubleClick(PlaceOf("HUD/Current"));
        Click("HUD/Hero0");
        WaitForCamera();
        Assert.True(Hero.GetInChildren<HeroSelectionRune>()!.Get<Renderer>()!.Enabled);
        Lead(Sea, isRefused: true);
        // An order that was wrongly accepted gets a second to show itself before cell and movement
        // are compared.
        WaitSeconds(1);
        Assert.Equal((start, false), (Hero.position, Hero.isMoved));

        Lead(Barrens);
        WaitUntil(() => !Hero.isMoved, "the hero to arrive");
        // A hero who never set out is not moving either, so the cell has to be checked as well.
        Assert.Equal(Barrens, Hero.position);
        Assert.False(IsShown("VisualTools/Arrow"));
        ThreatenEnemy();
        Click("HUD/Current");
        WaitSeconds(0.3f);
        Picture("hero-choice");
        MarchOnEnemy();
        Assert.False(IsShown("HUD/Drawer"));
        MeetGuardian();
        SendGoodsFromTheEdge();
    }

    /// <summary>Only a drag is an order, and land that the hero may attack is no refusal.</summary>
    private static void ThreatenEnemy()
    {
        SquadEvents.SquadUnselect.Send();
        Wheel(9);
        WaitForCamera();
        for (var i = 0; i < 2; i++)
            ClickAt(ScreenPointOf(Hero.Position + Vector3.UnitY * 3.6f));
        Assert.False(Hero.isMoved);
        Wheel(-6);
        Lead(EnemyForest);
        WaitUntil(() => !Hero.isMoved, "the hero to reach the enemy");
        Assert.Equal(EnemyForest, Hero.position);
        // The hero must stand away from EnemyForest again, because MarchOnEnemy expects its button
        // to set him moving.
        Lead(SouthForest);
        WaitUntil(() => !Hero.isMoved, "the hero to come back");
    }

    /// <summary>A click on an enemy's figure is one on his hex, whoever owns that.</summary>
    private static void MeetGuardian()
    {
        Dismiss(WaitFor<PopupHexEnemy>());
        foreach (var cell in (Vector2Int[])[WestMeadow, EnemyForest])
        {
            var raider = new HeroData(GameManager.User.heroSquads[1].data.heroData!);
            // One guardian is put on each cell, and the click two units above the ground must
            // still select the hex he stands on.
            var guardian = WorldStatic.instance!.squadManager.CreateHero(cell.X, cell.Y, raider, Owners.Enemy, true);
            WaitForCamera();
            ClickAt(ScreenPointOf(guardian.Position + Vector3.UnitY * 2));
            Assert.Equal(HexAt(cell), World.HexSelected);
            PressKey(Key.Escape);
            WaitSeconds(1);
        }
    }

    /// <summary>What is picked up near the edge lands on the hex that was aimed at, and only where it is of use.</summary>
    private static void SendGoodsFromTheEdge()
    {
        // The project gives goods from home a use on Forest, while WestMeadow has none and must be
        // refused.
        PlaceProject(BuildType.Sawmill, Forest);
        WaitForCamera();
        Drag(new Vector2(1000, 330), new Vector2(400, 330));
        WaitForCamera();
        foreach (var (cell, isOfUse) in ((Vector2Int, bool)[])[(WestMeadow, false), (Forest, true)])
        {
            // The point is taken before the press. If the view drifted while the goods were held,
            // another hex would lie under the pointer and the check of CurrentPoint would fail.
            var target = ScreenPointOf(cell);
            Press(PlaceOf($"HUDHexItems {MapLayers.Home.X}_{MapLayers.Home.Y}/Button"));
            MoveTo(target, frames: 45);
            WaitFrames(6);
            Assert.Equal(cell, WorldStatic.GetPosition(InputManager.CurrentPoint));
            Assert.Equal(!isOfUse, IsArrowRefused);
            Release();
        }
        // Two loads were released but only the one over Forest may set out.
        Assert.Single(Caravans);
    }

    /// <summary>
    /// Returns as soon as the order is given, so callers wait on Hero.isMoved themselves. The arrow
    /// is checked before the release, while the order is still being drawn.
    /// </summary>
    private static void Lead(Vector2Int cell, bool isRefused = false)
    {
        WaitForCamera();
        Press(HeroOnScreen);
        HoverHex(cell);
        Assert.True(Scenes.Find<ArrowDirect>()!.Length > 0);
        Assert.Equal(isRefused, IsArrowRefused);
        Picture($"arrow-{cell.X}-{cell.Y}");
        Release();
    }

    private static void MarchOnEnemy()
    {
        ClickHex(EnemyForest);
        var squads = int.Parse(TextOf("PopupHexEnemy/Units/Unit"));
        Click("PopupHexEnemy/Current");
        Click("PopupHexEnemy/Army");
        Click("Swordsman/Plus");
        Dismiss(WaitFor<PopupHeroArmy>());
        Assert.Equal($"{squads + 1}", TextOf("PopupHexEnemy/Units/Unit"));

        // Both clicks land on a button that starts and cancels the march. The hero must still be
        // moving afterwards, so the second click may not undo the first; the single click that
        // follows does cancel.
        DoubleClick(PlaceOf("PopupHexEnemy/Action"));
        Assert.Equal((true, Texts.Get("Popup.53")), (Hero.isMoved, TextOf("PopupHexEnemy/Action")));
        Click("PopupHexEnemy/Action");
        Assert.Equal((false, Texts.Get("Popup.52")), (Hero.isMoved, TextOf("PopupHexEnemy/Action")));
        Click("PopupHexEnemy/Action");
        // The hero is on the march again by now, and the guardian's arrival on the target is what
        // turns the button into an attack.
        BringGuardianTo(EnemyForest);
        WaitUntil(() => TextOf("PopupHexEnemy/Action") == Texts.Get("Popup.55"), "the attack button");
        Assert.Equal(Texts.Get("Map.Enemy.Attack.Guardian"), TextOf("PopupHexEnemy/Advice"));
    }

    /// <summary>A shortcut: a guardian has roamed as far as this hex.</summary>
    private static void BringGuardianTo(Vector2Int cell)
    {
        var battles = DataManager.battleTilemap;
        // Takes the first battle hex that has an enemy hero; revealing it brings his figure into
        // Heroes, which is why the list is awaited before its first entry is moved.
        var root = battles.tilemap.Keys.First(each => battles.layerData.GetHexData(each)?.enemyHero is not null);
        WorldStatic.instance!.RevealEnemyHex(root.X, root.Y);
        var heroes = WorldStatic.instance.enemyHeroManager.Heroes;
        WaitUntil(() => heroes.Count > 0, "the guardian");
        heroes[0].CurrentHexPosition = cell;
    }
}
