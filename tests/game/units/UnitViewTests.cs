/*
 * Checks that interface elements and moving figures follow the state behind them. Most tests build
 * a small scene by hand, attach the component under test and let time run between changes, since
 * tweens and fades need some to finish. The two boss tests share StartWithGiant, which starts a
 * battle with a giant in it.
 */
namespace Hexhold.Tests.Units;

public sealed class UnitViewTests : ArenaTest
{
    [Theory]
    [InlineData(Blue, true)]
    [InlineData(Red, false)]
    public void ABuildingsDisplayCountsFlashesAtLossesAndPulsesWhenThePlayersIsFull(Player owner, bool pulses)
    {
        Place(BuildType.Barracks, owner, 0, swordsmen: 5);
        StartBattle();
        var model = BuildingAt(0).concreteModel;
        var root = SceneObject.Create("Display");
        // Each call adds a new child, so the level and the warrior count get separate text
        // objects.
        TextAdapter Text() => root.AddChild("Text").Add<TextRenderer>().Object.Add<SceneTextAdapter>();
        var plate = root.Add(new MaterialColor { color = Color.White });
        var display = root.Add(
            new BuildingUIController
            {
                levelText = Text(),
                warriorsText = Text().Object.Add<NumberTextTweener>(),
                scaleDecorator = root.AddChild("Bar").Add<ScaleDecorator>(),
                flashingUI = root.Add(
                    new FlashingUI { flashingSprites = [root.Add(new FlashingRenderer { flashingColor = Color.Red })] }
                ),
                _tweenScaler = root.Add<UITweenScaler>(),
            }
        );

        display.Init(model);
        model.SetHealth(10);
        // The garrison grows from 5 to 20. A gain must leave the plate white, and only the Blue
        // building may swell above its normal size.
        model.IncreaseSquadUnits(WarriorType.Swordsman, 15);
        Seconds(0.3f);
        Assert.Equal((Color.White, pulses), (plate.color, root.LocalScale.X > 1));
        Seconds(0.3f);
        Assert.Equal(("1", "20"), (display.levelText.text, display.warriorsText.text));
        Assert.Equal(0.25f, display.scaleDecorator!.Object.LocalScale.X, 0.06);

        // Taking out 8 leaves 12, and this loss is what turns the plate red.
        model.TryPopSquad(model.FindSquad(WarriorType.Swordsman), 8, out _);
        Seconds(0.3f);
        Assert.Equal(Color.Red, plate.color);
        // Once unsubscribed, the display must ignore the next 8 warriors: it stays at 12 although
        // the model is back at 20, and the pulse settles at normal scale.
        display.ClearSubscriptions();
        model.IncreaseSquadUnits(WarriorType.Swordsman, 8);
        Seconds(1);
        Assert.Equal(("12", Vector3.One), (display.warriorsText.text, root.LocalScale));
    }

    [Fact]
    public void APriceTagIsOpenOutsideMissionsAndHidesItsFiguresWhenLocked()
    {
        var root = SceneObject.Create("Tag");
        var (gold, padlock) = (Sprites.Get("icons/star"), Sprites.Get("icons/warning"));
        var tag = root.Add(
            new AbilityPresenter
            {
                _price = root.AddLabel("Price", "5", 24),
                _amount = root.AddLabel("Amount", "2", 24),
                _addButon = root.AddImage("Add"),
                _bar = root.AddImage("Bar"),
                _background = root.AddImage("Background"),
                _leftIcon = root.AddImage("Left"),
                _rightIcon = root.AddImage("Right"),
                _gold = gold,
                _lock = padlock,
                _activeColor = Color.White,
                _disabledColor = new Color(0.4f, 0.4f, 0.4f, 0.5f),
            }
        );
        // No battle has been started, and the price shows with the gold icon at once.
        Assert.Equal((true, gold), (tag._price.Enabled, tag._rightIcon.Sprite));

        tag.SetAbilityActive(false);

        Assert.Equal((false, padlock, tag._disabledColor), (tag._price.Enabled, tag._rightIcon.Sprite, tag._bar.Color));
        // The icon gets the disabled colour doubled: 0.4 becomes 0.8 and the alpha of 0.5 becomes
        // 1.
        Assert.Equal(new Color(0.8f, 0.8f, 0.8f, 1), tag._rightIcon.Color);
    }

    [Fact]
    public void ASelectionFoldsAwayUnlessANewOneBeginsMeanwhile()
    {
        var area = SceneObject.Create("Screen").AddImage("Area").Hidden().Object;
        area.Add<SelectionImage>();
        var drawer = area.Add<SelectionAreaDrawer>();

        for (var drag = 0; drag < 2; drag++)
        {
            drawer.InitSelectionImage(new Vector3(30, 40, 0));
            drawer.UnFold(new Vector3(2, 3, 1));
            Seconds(0.5f);
            Assert.Equal(
                (true, new Vector3(30, 40, 0), new Vector3(2, 3, 1)),
                (area.IsActive, area.Position, area.LocalScale)
            );
            drawer.Fold(default);
            // A tenth of a second is too short for the fold to end, so the second drag starts
            // during it. If the old fold kept running, it would hide the new selection before the
            // check half a second later.
            Seconds(0.1f);
        }
        // With no new drag, 0.3 seconds in total are enough to shrink and hide the area.
        Seconds(0.2f);

        Assert.Equal((false, Vector3.Zero), (area.IsActive, area.LocalScale));
    }

    [Fact]
    public void AViewFadesAwayForAsLongAsItsBossRages()
    {
        var rage = StartWithGiant().Require<BossRage>();
        var view = SceneObject.Create("View").Add(new MaterialColor { color = Color.Clear });
        view.Object.Add(new RageUI { _bossRage = rage, _fadeDecorator = view.Object.Add<FadeDecorator>() });
        // The view starts fully transparent, so reaching full alpha shows that it fades in while
        // the boss is calm.
        Until(() => view.color.A == 1, seconds: 1);

        // The threshold is set before the hurt, so that this single large hit sends the boss into
        // rage.
        rage.rageThreshold = BossRage.FullRage;
        rage.GainRageFromHurt(100_000);
        Until(() => view.color.A == 0, seconds: 1);
        Until(() => !rage.IsInRageMode());
        Until(() => view.color.A == 1, seconds: 1);
    }

    [Fact]
    public void AWalkerWithRoundedTurnsStillTurnsBackAndStopsWhenTold()
    {
        var giant = StartWithGiant();
        var (legs, agent) = (giant.Require<CharacterMoveAgent>(), giant.Require<NavMeshAgent2D>());
        // The behaviour tree is switched off so that it cannot give orders that compete with the
        // test's.
        giant.Require<BehaviorTreeBridge>().update.enabled = false;
        // Turns are now limited per update, so the reversal below has to be made as a curve.
        giant.Object.Add<MovementAliasing>();
        legs.MoveTo(new Vector2(12, 0));
        Until(() => giant.Position.X > 3);

        legs.MoveTo(new Vector2(-12, 0));
        Until(() => giant.Position.X < -3);
        // The stop action is run by hand with the giant's own variables. Its target at -12 is
        // still far off, so coming to rest between -4 and -3 proves that the order was dropped.
        new StopMove_var(TreeParts.MoveAgentKey) { variables = giant.Require<VariableDictionary>() }.OnStart();
        Seconds(2);

        Assert.Equal(Vector2.Zero, agent.velocity);
        Assert.InRange(giant.Position.X, -4, -3);
    }

    private BossPresenter StartWithGiant()
    {
        // The lair must be on the field before StartBattle, which brings the giant into the scene.
        Field.lairs.Add(new() { creature = FieldCreature.Giant, owner = Red });
        StartBattle();
        return Scenes.Find<BossPresenter>()!;
    }
}
