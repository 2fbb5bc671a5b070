/*
 * One battle with two charges of each ability and the enemy's AI switched off. Two drags that come
 * to nothing run first and must leave the arrows at their full count; after them Use carries out
 * the proper drags and checks the charge, the label and the cooldown each time. StrikeAColumn
 * wraps Use with an enemy column walking into the target. The order matters for the arrows, whose
 * two charges are spent one by one before the drag from an empty button.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>
/// Arrows, mercenaries and the dragon are dragged onto the field; a drag that is given up or interrupted spends
/// nothing.
/// </summary>
internal sealed class AbilitiesJourney : Journey
{
    /// <summary>
    /// Just enough for the arrows: one goes in StrikeAColumn and one in Use, which leaves the 0
    /// checked at the end.
    /// </summary>
    private const int Charges = 2;
    private static readonly Vector2 OpenGround = new(-8f, 2f);

    public override string Name => "abilities";

    protected override Action[] Launches => [Play];

    private static BuildingPresenterProxy Enemy => BuildingsOf(Player.Player2)[0];

    private static void Play()
    {
        StartBattle(new BattlePlan { EmptySites = true, Adjust = Stock });
        Battle.DisableAI(true);

        GiveUpOnTheBar();
        PauseInMidDrag();

        Use(AbilityType.Mercenaries, OpenGround);
        WaitUntil(
            () => SquadsOf(Player.Player1).Exists(squad => squad.concreteModel?.warriorType == WarriorType.Mercenaries),
            "mercenaries"
        );
        WaitSeconds(2f);
        Picture("mercenaries-landed");

        StrikeAColumn(AbilityType.Arrows);
        Use(AbilityType.Arrows, OpenGround);
        // After this wait the button is dragged with no charge left: the count must stay at 0 and
        // no area may appear.
        WaitSeconds(25f);
        Drag(PlaceOfButton(AbilityType.Arrows), ScreenOf(OpenGround));
        Assert.Equal(0, Human.armyConfig.numArrows);
        Assert.Null(Scenes.Find<AbilitySelectionArea>());

        StrikeAColumn(AbilityType.Dragon);
    }

    private static void Stock(BattleGeneratorData battle)
    {
        // Changes the battle's input data, from which the hero's army is set up, so each ability
        // starts with the same number of charges.
        var hero = battle.inputData.playerHero!;
        hero.numArrows = hero.numMercenaries = hero.numDragons = Charges;
    }

    private static AbilityUIViewController ButtonOf(AbilityType type) =>
        Find($"Abilities/{type}").Require<AbilityUIViewController>();

    private static Vector2 PlaceOfButton(AbilityType type) => PlaceOf($"Abilities/{type}/Button");

    private static void WaitUntilReady(AbilityType type) =>
        WaitUntil(() => ButtonOf(type).IsReady, $"{type} to be ready", seconds: 60);

    private static void GiveUpOnTheBar()
    {
        WaitUntilReady(AbilityType.Arrows);
        var home = PlaceOfButton(AbilityType.Arrows);
        ClickAt(home);
        Assert.True(WaitFor<UIHint>().GetInChildren<Label>()!.Rect.ScreenRect.YMin > home.Y);
        WaitSeconds(0.7f);
        Picture("hint");
        Press(home);
        MoveTo(ScreenOf(OpenGround));
        // Back beside the button before the release, so the drag has been over the field but does
        // not end there.
        MoveTo(home + new Vector2(0f, 40f));
        Release();
        // Gives the button time to travel back; it must then rest within one unit of where it
        // began.
        WaitSeconds(1.5f);

        Assert.Equal(Charges, Human.armyConfig.numArrows);
        Assert.True(Vector2.Distance(home, PlaceOfButton(AbilityType.Arrows)) < 1f);

        // An area that had gone back to its pool twice would now be handed out twice.
        var pool = new PooledSceneObjectFactory<AbilitySelectionArea>(
            Battle._poolRepository.GetSelectionAreaPool(AbilityType.Arrows)
        );
        // All six are taken before any is returned, so a duplicate in the pool would turn up.
        // ToList fixes them, as a lazy sequence would create new areas on each pass.
        var areas = Enumerable.Range(0, 6).Select(_ => AbilitySelectionArea.Create(pool)).ToList();
        Assert.Distinct(areas);
        areas.ForEach(area => area.DestroyArea());
    }

    private static void PauseInMidDrag()
    {
        Press(PlaceOfButton(AbilityType.Arrows));
        MoveTo(ScreenOf(OpenGround));
        Minimise(TimeSpan.FromSeconds(5));
        // The finger lifts only after the window is back, when the pause menu is already open.
        // Neither this release nor the click after resuming may drop the arrows.
        Release();
        Click("PopupOptionsBattle/Resume");
        WaitUntil(() => Time.Scale > 0f, "the battle to go on");

        ClickAt(ScreenOf(OpenGround));
        Assert.Equal(Charges, Human.armyConfig.numArrows);
    }

    /// <summary>
    /// Sends an enemy column out and calls the ability down in its way; nothing else is there to hurt it.
    /// </summary>
    private static void StrikeAColumn(AbilityType type)
    {
        WaitUntilReady(type);
        // Five units to the left of the enemy's building, which the column sets out from, so it is
        // on its way there when the ability comes down.
        var spot = Enemy.Position.XY - new Vector2(5f, 0f);
        Reinforce(Enemy, 15);
        Enemy.TrySendSquadsTo(spot, Player.Player2);
        WaitSeconds(4f);

        Use(type, spot);
        WaitSeconds(0.85f);
        Picture($"{type}-coming");
        WaitFor<DeadSoul>();
        // A soul far from the spot would mean that the warrior died of something else.
        Assert.True(Vector2.Distance(Scenes.Find<DeadSoul>()!.Position.XY, spot) < 6f);
        Picture($"{type}-strikes");
    }

    private static void Use(AbilityType type, Vector2 spot)
    {
        WaitUntilReady(type);
        // Taken before the drag: with 2 charges left, both the army and the label must show 1
        // afterwards.
        var left = Human.armyConfig.GetAbilityAmount(type) - 1;
        Press(PlaceOfButton(type));
        MoveTo(ScreenOf(spot));
        WaitSeconds(0.3f);
        // Looked up while the button is still held, because the area belongs to the aiming. It
        // must lie under the pointer and be fully opaque.
        var area = Scenes.Find<AbilitySelectionArea>()!;
        Assert.True(Vector2.Distance(spot, area.Position.XY) < 0.5f);
        Assert.Equal(1f, area.fadeDecorator.Get<ColorAdapter>()!.color.A);
        Picture($"{type}-aiming");
        Release();

        Assert.Equal(left, Human.armyConfig.GetAbilityAmount(type));
        Assert.Equal($"{left}", TextOf($"Abilities/{type}/Charges"));
        // Not ready even if a charge is left, since the use starts a cooldown; the next Use
        // therefore waits first.
        Assert.False(ButtonOf(type).IsReady);
    }
}
