using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The player zooms the map and leads the hero across it.</summary>
public sealed class MarchJourney : Journey
{
    private static readonly Vector2Int Sea = new(4, 6);

    public override string Name => "march";

    protected override Action[] Launches => [Play];

    private static Squad Hero => User.CurrentHero!;
    private static Vector2 HeroOnScreen => ScreenPointOf(Hero.Position + Vector3.UnitY * 2);

    private static void Play()
    {
        StartOnMap();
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
        EventDispatcher.SendEvent(EventName.CameraTarget, HexAt(MapLayers.Home).Object);
        WaitForCamera();

        WorldStatic.instance!.RevealEnemyHex(Sea.X, Sea.Y);
        var start = Hero.position;
        ClickAt(HeroOnScreen);
        Assert.True(Hero.GetInChildren<HeroSelectionRune>()!.Get<Renderer>()!.Enabled);
        Lead(Sea);
        WaitSeconds(1);
        Assert.Equal((start, false), (Hero.position, Hero.isMoved));

        Lead(Barrens);
        WaitUntil(() => !Hero.isMoved, "the hero to arrive");
        Assert.Equal(Barrens, Hero.position);
        Assert.False(IsShown("VisualTools/Arrow"));
        Click("HUD/Current");
        WaitSeconds(0.3f);
        Picture("hero-choice");
        MarchOnEnemy();
        Assert.False(IsShown("HUD/Drawer"));
    }

    private static void Lead(Vector2Int cell)
    {
        WaitForCamera();
        Press(HeroOnScreen);
        HoverHex(cell);
        Assert.True(Scenes.Find<ArrowDirect>()!.Length > 0);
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

        Click("PopupHexEnemy/Action");
        Assert.Equal((true, Texts.Get("Popup.53")), (Hero.isMoved, TextOf("PopupHexEnemy/Action")));
        Click("PopupHexEnemy/Action");
        Assert.Equal((false, Texts.Get("Popup.52")), (Hero.isMoved, TextOf("PopupHexEnemy/Action")));
        Click("PopupHexEnemy/Action");
        WaitUntil(() => TextOf("PopupHexEnemy/Action") == Texts.Get("Popup.55"), "the attack button");
    }
}
