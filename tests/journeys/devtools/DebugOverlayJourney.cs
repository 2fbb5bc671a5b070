/*
 * Drives the developers' overlay in a lesson, in a battle and on the campaign map. ProbeAt makes a
 * Control-click at a point of the field, and Overlay reads back the text that this brought up. The
 * battle steps build on one another: the overlay must first be hidden, then show buildings, then a
 * hero, and is closed only at the end.
 */
using Hexhold.DevTools;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Left Control and a click show a building's or a hero's figures; the zoom overlay steers the campaign's camera.</summary>
internal sealed class DebugOverlayJourney : Journey
{
    public override string Name => "debug-overlay";

    protected override Action[] Launches => [InALesson, InBattle, OnCampaignMap];

    private static string Overlay => TextOf("UIDebugInfo/Text");

    private static void InALesson()
    {
        TutorialSteps.StartLessons();
        TutorialSteps.LearnUntil("120");
        ProbeAt(BuildingAt(0, 0).Position.XY);
        Assert.False(IsShown("UIDebugInfo"));
    }

    private static void InBattle()
    {
        StartBattle(new BattlePlan { EmptySites = true });
        Battle.DisableAI(true);
        // Nothing stands at the centre, so this probe opens no overlay. The same probe further
        // down, with the overlay already open, must leave the last building's text in place.
        ProbeAt(Vector2.Zero);
        Assert.False(IsShown("UIDebugInfo"));

        ShowBuilding(BuildingAt(19, 0), "Player2");
        ShowBuilding(BuildingAt(-19, 0), "Player1");
        Picture("building");
        ProbeAt(Vector2.Zero);
        Assert.StartsWith("Barracks", Overlay);

        FollowHeroToHisDeath();
        Assert.Single(FindAll("UIDebugInfo"));
        Click("UIDebugInfo/Close");
        Assert.False(IsShown("UIDebugInfo"));
    }

    private static void ShowBuilding(BuildingPresenterProxy building, string owner)
    {
        var model = building.concreteModel;
        ProbeAt(building.Position.XY);
        Reinforce(building, 7);
        // Health is set after the reinforcement, so that the text has a known 123 to show, and a
        // frame passes before it is read.
        model.SetHealth(123);
        WaitFrames();
        var squad = model.squads.Single(squad => squad.warriorType == WarriorType.Swordsman);
        Assert.StartsWith(
            $"Barracks {model.ttx.level}\n\nOwner: {owner}\nHP: 123\nProd Speed: {model.produceTime:0.00}\nSquads Atk_Prt_Msp_Asp:\n",
            Overlay
        );
        // The swordsmen are looked for anywhere in the text, as the building may list other squads
        // before them.
        Assert.Contains($"  Swordsman {Figures(squad, '_')}", Overlay);
    }

    private static void FollowHeroToHisDeath()
    {
        var first = Summon();
        var model = first.concreteModel;
        ProbeAt(first.Position.XY);
        model.SetHealth(77);
        WaitFrames();
        var squad = model.squads.Single();
        // A hero has a single squad, or Single above would throw, so here the whole text can be
        // compared.
        Assert.Equal(
            $"Hero\n\nOwner: Player1\nHP: 77\nSquads At/Pr/Ms/As:\n  {squad.warriorType} {Figures(squad, '/')}",
            Overlay
        );
        Picture("hero");

        model.Suicide();
        WaitUntil(() => !first.Object.IsActive, "the hero to leave");
        // Overlay is read anew at each use, so the text of the dead hero is kept here to compare
        // with what shows after the next summoning.
        var last = Overlay;
        Assert.Contains("HP: 0\n", last);

        // The next hero comes from the pool, and is not the one that was asked about.
        Summon();
        Assert.Equal(last, Overlay);
    }

    private static HeroPresenter Summon()
    {
        WaitUntil(() => Scenes.Find<HeroAbilityUIController>()!.IsReady, "the hero to be ready", seconds: 90);
        Drag(PlaceOf("Abilities/Hero/Button"), ScreenOf(new Vector2(-8, 0)));
        // Exactly one hero may be on the field, so an earlier one has to be gone before this is
        // called again. The wait that follows keeps callers from using a hero who has not landed.
        var hero = Assert.Single(Field.Heroes);
        WaitUntil(() => hero.token.enabled, "the hero to land");
        return hero;
    }

    /// <summary>
    /// Builds the two lines the overlay prints for a squad. With '/', attack 10, armour 5, speed
    /// 1.5, cooldown 0.8, seven warriors and a last armour of 3, they read "10/5/1.50/0.80" and,
    /// indented by four spaces, "7 _3".
    /// </summary>
    private static string Figures(SquadModel squad, char bar) =>
        string.Join(
            bar,
            squad.attackPerWarrior,
            squad.armorPerWarrior,
            $"{squad.moveSpeed:0.00}",
            $"{squad.attackCoolDown:0.00}"
        ) + $"\n    {squad.warriorsCount.Value} _{squad.lastWarriorArmor.Value}\n";

    private static void ProbeAt(Vector2 point)
    {
        Input.ControlHeld = true;
        ClickAt(ScreenOf(point));
        // Control is let go at once, so that the clicks and drags that follow, such as the one in
        // Summon, are plain ones.
        Input.ControlHeld = false;
    }

    private static void OnCampaignMap()
    {
        MapSteps.StartOnMap();
        CampaignSteps.OpenCampaign();
        var context = WaitFor<CampaignMapManager>()._context;
        var speed = context.cameraman.GetMultiTouchZoomSpeed();
        UIDebugMultiTouchZoomSpeed.Build(context).Object.SetParent(TrialSteps.AddCanvas(), false);
        Click("ZoomSpeed/Faster");
        Click("ZoomSpeed/Faster");
        Click("ZoomSpeed/Slower");
        // Two steps up and one down must end one above the start, for instance 5, 6, 7, 6. The
        // camera and the label are checked separately, as either could miss a click.
        Assert.Equal(speed + 1, context.cameraman.GetMultiTouchZoomSpeed());
        Assert.Equal($"{speed + 1:F0}", TextOf("ZoomSpeed/Speed"));
    }
}
