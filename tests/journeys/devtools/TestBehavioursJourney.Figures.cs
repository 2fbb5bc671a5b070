/*
 * Puts the trials of figures through their paces on one animation stage, which WithFigures opens
 * before anything else. Each trial stages its component, drives it by clicks, keys or direct
 * calls, and compares the clip, place or shader values that result. ShootOnSpace and GatherCrowds
 * remove the components they staged, and LeadFigure checks that the static pooling switch is back
 * as it was once its figures are gone.
 */
using static Hexhold.Journeys.TrialSteps;

namespace Hexhold.Journeys;

// The trials of figures and crowds, on the animation stage.
internal sealed partial class TestBehavioursJourney
{
    /// <summary>
    /// Each Instantiate runs this again and gives a separate figure, so the target and the hunter
    /// in LeadFigure share no state.
    /// </summary>
    private static readonly Template<SceneObject> Swordsman = new(() =>
    {
        var root = new SceneObject("Swordsman");
        var figure = FigureTemplates.Warrior(root, WarriorType.Swordsman);
        figure.AddState("DESTROYED", 1);
        figure.AddState("AURA", 1);
        // The index from the end means the state added last, so AURA has to stay the last one
        // added.
        figure.AnimationStates[^1].Autonomous = true;
        return root;
    });

    private static void WithFigures()
    {
        var stage = AnimationStage.Open(halfHeight: 8);
        // PointAt in LeadFigure goes through Camera.Main, which needs a camera with this tag.
        Scenes.Find<Camera>()!.Object.Tag = Camera.MainTag;
        DressHero();
        ShootOnSpace(stage);
        GatherCrowds();
        LeadFigure();
    }

    private static void DressHero()
    {
        var model = HeroModels
            .World(HeroType.Warrior)
            .Instantiate(new Vector3(-9, 0, 0))
            .GetInChildren<ModelAnimator>()!;
        var canvas = AddCanvas();
        List<Template?> swords =
        [
            HeroModels.Equipment(HeroEquipmentType.OneHandedSword, 1),
            HeroModels.Equipment(HeroEquipmentType.OneHandedSword, 3),
        ];
        // Both hands choose from the same two swords, but animationR has a single entry. Taking
        // the second sword in the right hand must still leave the Weapon parameter at 7.
        var test = Stage(
            new TestAnimation
            {
                _dropdownR = canvas.AddRow("Right", 8, 60).At(0, 440),
                _dropdownL = canvas.AddRow("Left", 8, 60).At(0, 360),
                weaponsR = swords,
                weaponsL = swords,
                animationR = [7],
            }
        );
        // Joins the names of everything under a hand. An empty hand gives "", and a sword that was
        // not taken away would show up as "weapon_1weapon_3".
        string Held(string hand) => string.Concat(model.Object.Find(hand)!.Children.Select(weapon => weapon.Name));

        Click("Right/weapon_1");
        Click("Left/weapon_3");
        Assert.Equal(
            ("weapon_1", "weapon_3"),
            (Held(ModelParameters.RightHandPivot), Held(ModelParameters.LeftHandPivot))
        );

        // The second sword has no animation of its own.
        Click("Right/weapon_3");
        Click("Left/None");
        Assert.Equal(
            ("weapon_3", "", 7f),
            (
                Held(ModelParameters.RightHandPivot),
                Held(ModelParameters.LeftHandPivot),
                model.GetFloat(ModelParameters.Weapon)
            )
        );

        // The slider value sets the facing: 0.1 leaves the body unflipped and 0.6 flips it. The
        // flip is read only after a frame has passed.
        foreach (var (turn, facesLeft) in new[] { (0.1f, false), (0.6f, true) })
        {
            test.Rotate(new Slider { Value = turn });
            WaitFrames();
            Assert.Equal(facesLeft, model.Body.FlipX);
        }
        test.Attack();
        Assert.Equal(FigureClip.Attack, model.Clip);
        test.Move(new Toggle { IsOn = true });
        // The move is read after a frame, whereas the attack and the death must show as soon as
        // they are called.
        WaitFrames();
        Assert.Equal(FigureClip.Move, model.Clip);
        Picture("hero");
        test.Death();
        Assert.Equal(FigureClip.Dead, model.Clip);
        canvas.Destroy();
    }

    private static void ShootOnSpace(AnimationStage stage)
    {
        var holder = new SceneObject("Archer");
        var archer = FigureTemplates.Warrior(holder, WarriorType.Archer);
        stage.Object.AddChild(holder);
        var controller = Stage(new TestController { atlasAnimator = archer }, new(-6, -4, 0));
        Tap(Key.Space);
        var arrow = WaitFor<AASpawnedProjectile>(seconds: 2);
        WaitSeconds(0.95f);
        // After 0.95 seconds the arrow must be within 1 of the point (1, 1), which shows that it
        // flies and where to. Only then is it awaited to vanish.
        Assert.InRange(Vector2.Distance(Vector2.One, arrow.logicalPosition.XY), 0, 1);
        WaitUntil(() => Scenes.Find<AASpawnedProjectile>() is null, "the arrow to go");
        // The archer and its controller go, so that the Space held later in LeadFigure has nothing
        // left to fire.
        controller.Object.Destroy();
        holder.Destroy();
    }

    private static void GatherCrowds()
    {
        var unit = new Template<TestUnit>(() =>
        {
            var renderer = new SceneObject("Unit").Add(new SpriteRenderer { Material = new() });
            return renderer.Object.Add(
                new TestUnit
                {
                    _renderer = renderer,
                    frames = [.. FigureSheet.Of("archer_blue").Table(FigureClip.Idle)],
                }
            );
        });
        var crowd = new Template<TestCombi>(() =>
        {
            var mesh = new SceneObject("Crowd").Add(new QuadRenderer { Material = new() });
            return mesh.Object.Add(new TestCombi { _prefUnit = unit, mesh = mesh });
        });
        var battle = Stage(
            new TestBattle { _testCombi = crowd, _labelCount = AddCanvas().AddValue("Count", "", TextStyle.Light, 200) }
        );
        battle.AddUnit();
        battle.AddUnit();
        // Two calls make 160 units, so 80 a call. Counting distinct positions proves that no two
        // units were put on the same spot.
        Assert.Equal(
            ("160", 160),
            (TextOf("Count"), Scenes.FindAll<TestUnit>().DistinctBy(each => each.Position).Count())
        );

        var first = WaitFor<TestCombi>();
        // Reads the x that the crowd last handed to its shader for its first unit, which may lag
        // behind posUnits until the next write.
        float Written() => first.mesh.Material!.GetVectors("_Directs")[0].X;
        WaitFrames(2);
        (first.posUnits[0].X, first.updateShader) = (9, true);
        WaitFrames();
        // The 9 lies outside the range from -5 to 5 on purpose. It must first reach the shader as
        // written, and a second later be back inside, which proves that the crowd moves its units
        // and passes their places on.
        Assert.Equal(9, Written());
        WaitSeconds(1);
        Assert.InRange(Written(), -5, 5);

        var member = first.units[0];
        member.UpdateAnimation();
        // A single unit writes its place into its own material, with 0 as the fourth part, whereas
        // the crowd keeps an array for all its units.
        Assert.Equal([new Vector4(member.Position, 0)], member._renderer.Material!.GetVectors("_Direct"));
        battle.Object.Destroy();
    }

    private static void LeadFigure()
    {
        var board = SceneObject.Create("Board");
        board.Position = new(-5, -7, 0);
        var space = board.Add(
            new AALogicalSpaceDrovemere
            {
                _bothIslandsPivot = board,
                _upperIslandPivot = board,
                _lowerIslandPivot = board,
            }
        );
        // The current space is a shared setting, and it is put in place before any figure of this
        // trial is staged.
        AASettings.Current._logicalSpace = space;
        // Goes from board to world to screen, so that clicks below can be written in the same
        // coordinates that AssertAt checks.
        Vector2 PointAt(float x, float y) =>
            Camera.Main!.WorldToScreenPoint(space.LogicalToWorldPosition(new(x, y, 0))).XY;
        void AssertAt(float x, float y, TestAtlasAnimator test) =>
            Assert.Equal(0, Vector2.Distance(new(x, y), test.Unit.logicalPosition.XY), 0.05);

        // Alone, it walks into reach of the point and attacks that.
        var alone = Stage(new TestAtlasAnimator { Template = Swordsman, Autonomous2 = "AURA" });
        WaitSeconds(1);
        ClickAt(PointAt(13, 3));
        WaitUntil(() => alone.Unit.IsPlaying("ATTACK"), "the attack");
        // The click was at x 13 and the figure halts at x 9, so its reach is 4.
        AssertAt(9, 3, alone);
        Hold(Key.RightButton);
        MoveTo(PointAt(40, 20));
        Hold(Key.None);
        // The pointer is at x 40, yet the figure must end at x 18, while y follows the pointer all
        // the way to 20.
        AssertAt(18, 20, alone);
        Hold(Key.Space);
        Assert.True(alone.Unit.IsPlaying("DESTROYED"));
        Hold(Key.None);
        Assert.True(alone.Unit.IsPlaying("IDLE") && alone.Unit.logicalAltitude > 0);
        // The same two keys are tapped in both rounds. The first round must switch the aura and
        // the recalculation mode on, the second off again, so the static mode does not stay on for
        // later steps.
        foreach (var isOn in new[] { true, false })
        {
            Tap(Key.Digit2);
            Tap(Key.R);
            Assert.Equal((isOn, isOn), (alone.Unit.IsPlaying("AURA"), AASettings.recalculationMode));
        }
        alone.Object.DestroyNow();
        Assert.False(AAObjectPool.disablePooling);

        var target = Stage(
            new TestAtlasAnimator
            {
                Template = Swordsman,
                ThisIsTarget = true,
                InitialPosition = new(12, 12),
            }
        );
        var hunter = Stage(new TestAtlasAnimator { Template = Swordsman });
        WaitSeconds(1);
        ClickAt(PointAt(10, 12));
        WaitUntil(() => hunter.Unit.IsPlaying("ATTACK"), "the attack on the target");
        Picture("board");
        // Here the hunter goes right up to the clicked point instead of halting 4 short of it. The
        // target at (12, 12) is then 2 away, within reach, and becomes what it attacks.
        AssertAt(10, 12, hunter);
        Assert.Equal(
            (target.Unit.logicalPosition, 1200),
            (hunter.TargetLogicalPosition, target.Unit.HealthBar.ActualHealth)
        );
        Hold(Key.MiddleButton);
        MoveTo(PointAt(16, 12));
        // From (10, 12) the point (16, 12) lies straight along growing x, which is 270 degrees
        // here. The target must not answer the middle button, and so stays at (12, 12).
        Assert.Equal(270, hunter.Unit.angle, 1.0);
        AssertAt(12, 12, target);

        Assert.True(AAObjectPool.disablePooling);
        target.Object.DestroyNow();
        hunter.Object.DestroyNow();
        // Pooling is off for everyone while these figures are staged. Once both are destroyed the
        // static switch must be back, or later users of the pool would go without it.
        Assert.False(AAObjectPool.disablePooling);
    }
}
