/*
 * Checks animators from the outside: facing, state changes, pauses, overlays, faulty templates,
 * movement, tints, scaling, placement on the islands and health bars. Each test builds its own
 * animator, drives it and reads the picture, clock or position that results. ForcedUpdate gives
 * one animator an exact number of milliseconds, whereas Seconds and Step run whole scene frames,
 * which also update spawned effects. Changes to AnimationStates or to a state's components are
 * made before Initialize.
 */
namespace Hexhold.Tests.Animation;

public sealed class AnimatorTests : AnimationTest
{
    /// <summary>
    /// The sign of y picks the front or back view and the sign of x the mirroring. The figure first
    /// plays 300 ms facing the other way; the single millisecond after the turn must already show
    /// the new side, still on frame 1 of the idle.
    /// </summary>
    [Theory]
    [InlineData(1, -1, "front", false)]
    [InlineData(-1, -1, "front", true)]
    [InlineData(1, 2, "back", false)]
    [InlineData(-1, 2, "back", true)]
    public void AFigureFacesWhereItLooksEvenWithinOneFrame(float x, float y, string view, bool isMirrored)
    {
        var warrior = Warrior();
        warrior.SetSide(Player.Player2);
        warrior.lookDirection = new(-x, y);
        warrior.ForcedUpdate(300);

        warrior.lookDirection = new(x, y);
        warrior.ForcedUpdate(1);

        var picture = Picture(warrior);
        Assert.Equal(($"figures/swordsman_red/idle_{view}_1", isMirrored), (picture.Sprite!.Name, picture.FlipX));
    }

    [Fact]
    public void AttacksAndOneShotsFallBackToIdleWhileNamedStatesLoop()
    {
        var warrior = Warrior();
        List<AnimationStateChange> changes = [];
        // The warrior is idling by now, so the first change recorded is the attack and not that
        // idle.
        using var watch = warrior.OnAnimationStateChangeAsObservable().Subscribe(changes.Add);

        // At double speed the attack is still playing after 0.45 s and over by 0.55 s. The same
        // goes for the single MOVE, which falls back to idle within its second, while the MOVE
        // started by Play runs for three seconds without adding another IDLE.
        warrior.timeScale = 2;
        warrior.PlayAttackOnce();
        Seconds(0.45f);
        Assert.True(warrior.IsPlaying("ATTACK"));
        Seconds(0.1f);
        warrior.PlayOnce("MOVE");
        Seconds(1);
        warrior.Play("MOVE");
        Seconds(3);

        Assert.Equal(["ATTACK", "IDLE", "MOVE", "IDLE", "MOVE"], changes.Select(change => change.currentState));
    }

    [Fact]
    public void TheDeadLieStillFadeAndAreWholeAgainInTheirNextLife()
    {
        var warrior = Warrior();
        warrior.DamageHealth(1, showFX: true);
        warrior.PlayOnce("DEAD");
        var corpse = Picture(warrior);

        // At 1.25 s the corpse holds its last frame, number 4, and is partly faded; 0.2 s later
        // the fade has ended and the renderer is off.
        Seconds(1.25f);
        Assert.EndsWith("dead_front_4", corpse.Sprite!.Name);
        Assert.InRange(corpse.Alpha, 0.1f, 0.6f);

        Seconds(0.2f);
        Assert.False(corpse.Enabled);
        // The same renderer serves the next life, so a restart has to undo the fade and go back to
        // frame 0, or the figure would stay invisible.
        warrior.PlayOnce("DEAD");
        Assert.Equal((1, true), (corpse.Alpha, corpse.Sprite.Name.EndsWith("dead_front_0")));
    }

    [Fact]
    public void AnUnknownStateStopsAndHidesTheAnimator()
    {
        // The warrior is idling when the unknown name comes, and that idle does not go on: the
        // object is deactivated and liveID returns to 0.
        var warrior = Warrior();
        Assert.False(warrior.Play("DANCE"));
        Assert.Equal((false, 0u), (warrior.Object.ActiveSelf, warrior.liveID));
    }

    [Fact]
    public void PausesHoldWhatTheyShould()
    {
        var warrior = Warrior();
        var clock = warrior.playingState!.DurationComponent;
        // The global pause holds back scene frames only. Ten steps leave the time at 0, but a
        // forced update of 100 ms gets through while the pause is still on.
        AASettings.globalPause = true;
        Step(10);
        Assert.Equal(0, warrior.Time);
        warrior.ForcedUpdate(100);
        AASettings.globalPause = false;

        // A soft pause stops the state's own clock but neither the animator's time nor its
        // movement. The second 100 ms bring the animator to 200, leave the state at 100, and cover
        // a quarter of the 400 ms move, thus x = 1 of 4.
        warrior.isSoftPaused = true;
        warrior.LinearMoveTo(new Vector3(4, 0, 0), 400);
        warrior.ForcedUpdate(100);

        Assert.Equal((200, 100), (warrior.Time, clock.Time));
        Near(new(1, 0, 0), warrior.Position);
    }

    [Fact]
    public void AnOverlayPlaysOnTopOfTheStateAtItsOwnPaceHoweverOftenItIsStarted()
    {
        var animator = NewAnimator();
        var idle = animator.AddState("IDLE", 1).Require<AATransform>();
        var glow = animator.AddState("GLOW", 1).Require<AATransform>();
        // An autonomous state runs beside the playing one instead of replacing it, so IDLE remains
        // the playingState.
        animator.AnimationStates[1].Autonomous = true;
        animator.Initialize();
        animator.PlayIdle();
        animator.Play("GLOW");
        // A second start must not subscribe the overlay twice: after one update of 100 ms its
        // clock has to read 100, not 200.
        animator.Play("GLOW");

        animator.ForcedUpdate(100);
        Assert.Equal((100, 100, "IDLE"), (idle.Time, glow.Time, animator.playingState!.Name));

        animator.Stop("GLOW", deactivateSceneObject: true);
        animator.Stop("IDLE", deactivateSceneObject: true);
        Assert.False(animator.isPlaying);
    }

    [Fact]
    public void AStateWithOneSideShowsItForBothOwners()
    {
        var animator = NewAnimator();
        var (friend, foe) = (animator.AddState("IDLE", 1), animator.AddState("MOVE", 1));
        animator.AnimationStates[0].EnemyObject = foe;
        // MOVE now has an object for the enemy only. ActualObject goes by the owner and falls back
        // on the side that exists, so a friendly owner gets friend for IDLE but foe for MOVE.
        animator.AnimationStates[1] = new() { Name = "MOVE", EnemyObject = foe };
        animator.Initialize();
        Assert.Equal([friend, foe], animator.AnimationStates.Select(state => state.ActualObject));

        animator.owner = OwnerTypes.ENEMY;
        Assert.Equal([foe, foe], animator.AnimationStates.Select(state => state.ActualObject));
    }

    [Theory]
    [InlineData("missing or repeated")]
    [InlineData("Duplicate components not allowed")]
    [InlineData("commented out")]
    [InlineData("No tracks found")]
    public void AFaultyTemplateNeverBecomesReady(string complaint)
    {
        ExpectError(complaint);
        // An empty tracker is reported along with a general failure to initialise; the other cases
        // expect just their own complaint.
        ExpectError(complaint == "No tracks found" ? "Initialization failed" : complaint);
        var animator = NewAnimator();
        var idle = animator.AddState("IDLE", 1);
        // The arms spoil the template in different ways and have different types, so the result
        // goes into an object merely to let the switch run.
        object _ = complaint switch
        {
            "missing or repeated" => animator.AddState("IDLE", 1),
            "commented out" => idle.Name = "#IDLE",
            "No tracks found" => idle.Add<AATracker>(),
            _ => idle.Add<AATransform>(),
        };

        Assert.False(animator.Initialize());
        Assert.False(animator.isReady);
    }

    [Fact]
    public void ADeployedFigureFallsAboveItsShadowAndLandsWithItsEffect()
    {
        var warrior = Warrior();
        warrior.DeployFX = Effect();
        warrior.PlayDeployFX(altitude: 10, jumpDuration: 1);
        // Half-way through the one-second jump the figure is above the ground while its shadow
        // stays at height 0, and the effect has not appeared. By 1.15 s the figure stands at the
        // origin and the effect has been spawned.
        Seconds(0.5f);

        var shadow = warrior.playingState!.ActualObject.Require<AAShadow>().ShadowRend!;
        Assert.InRange(Picture(warrior).Position.Y, 1.2f, 2);
        Assert.Equal(0, shadow.Position.Y, 0.001);
        Assert.Null(Scenes.Find<AASpawnedObject>());

        Seconds(0.65f);
        Near(Vector3.Zero, Picture(warrior).Position);
        Assert.NotNull(Scenes.Find<AASpawnedObject>());
    }

    [Fact]
    public void APartFollowsItsPathAndAMoverItsArc()
    {
        var animator = NewAnimator();
        var part = animator.AddState("IDLE", 1).Require<AATransform>();
        (part.PathCount, part.Points) = (3, [new(Vector3.Zero, Vector3.UnitX, Vector3.UnitY)]);
        animator.Object.Add(
            new AAMover { Trajectory = new(TrajectoryTypes.PARABOLIC, minAltitude: 1, maxAltitude: 4) }
        );
        animator.Initialize();
        animator.PlayIdle();
        // Three points make two segments of 500 ms each. At 750 ms the part is in the middle of
        // the second, between (1, 0) and (0, 1), hence (0.5, 0.5).
        animator.ForcedUpdate(750);
        Near(new(0.5f, 0.5f, 0), part.Object.LocalPosition);

        // Ten units at speed 5 take two seconds. After one, the mover is at x = 5 and the arc has
        // lifted it to 2, within its limits of 1 and 4; after 2.1 s it has to stand exactly on the
        // goal.
        animator.MoveTo(new(10, 0, 0), speed: 5, null, null);
        Seconds(1);
        Near(new(5, 0, 2), animator.logicalPosition);
        Seconds(1.1f);
        Assert.Equal((new Vector3(10, 0, 0), false), (animator.logicalPosition, animator.isMoving));
    }

    [Fact]
    public void OverlappingTintsMixFollowTheStateAndGo()
    {
        var warrior = Warrior();
        var effects = AASettings.instance!.MaterialEffects;
        (effects[0].ColorizeSprites, effects[1].ColorizeSprites) = (Color.Red, Color.Blue);
        warrior.MaterialController.AnimateEffect(MaterialFXTypes.Freeze, 9999);
        warrior.MaterialController.AnimateEffect(MaterialFXTypes.Damage, 1);
        Step();
        // The tints belong to the animator and not to one state, so the picture of the new state
        // shows the sum of red and blue at once.
        warrior.PlayMove();
        Assert.Equal(new Color(1, 0, 1), Picture(warrior).Color);

        // With the frame stepped before, this comes to about 900 ms of the one-second effect,
        // where its tint is half gone.
        warrior.ForcedUpdate(884);
        Assert.Equal(0.5f, Picture(warrior).Color.R, 0.01);
        // A duration of 0 ends the long effect. Once both have faded, the sprite must be plain
        // white again and have no effect material left.
        warrior.MaterialController.AnimateEffect(MaterialFXTypes.Freeze, 0);
        warrior.ForcedUpdate(200);
        Assert.Equal((Color.White, null), (Picture(warrior).Color, Picture(warrior).Material));
    }

    /// <summary>
    /// Each row gives the scale at one moment of an effect. Damage at 75 ms lowers the height to
    /// 0.925 and keeps the width, Landing makes a building wider and flatter, Produced grows both
    /// axes alike, and Factory leaves a FullScale figure at 1. The group is set before the effect
    /// is played.
    /// </summary>
    [Theory]
    [InlineData(ScaleFXTypes.Damage, ScaleFXGroups.FullScale, 75, 1, 0.925f)]
    [InlineData(ScaleFXTypes.Landing, ScaleFXGroups.Building, 125, 1.1f, 0.9f)]
    [InlineData(ScaleFXTypes.Produced, ScaleFXGroups.MainBuilding, 315, 1.057f, 1.057f)]
    [InlineData(ScaleFXTypes.Factory, ScaleFXGroups.FullScale, 300, 1, 1)]
    public void ScaleEffectsSquashByGroup(ScaleFXTypes effect, ScaleFXGroups group, int time, float x, float y)
    {
        var warrior = Warrior();
        warrior.ScaleFXGroup = group;
        warrior.PlayScaleFX(effect);
        warrior.ForcedUpdate(time);
        Near(new(x, y, 1), warrior.Object.LocalScale);
    }

    [Fact]
    public void TheIslandsSpaceSortsPinsAndTurnsRound()
    {
        var board = SceneObject.Create("Board");
        var space = board.Add(
            new AALogicalSpaceDrovemere
            {
                _bothIslandsPivot = board,
                _upperIslandPivot = board.AddChild("Upper"),
                _lowerIslandPivot = board.AddChild("Lower"),
            }
        );
        var animator = NewAnimator();
        Assert.Equal(2304, space.LogicalPositionToSortingOrder(new(0, 0, 14)));

        // The space is turned round only after the first sorting order has been checked, so 2304
        // holds for the board as it normally lies.
        space.invertXY = true;
        // The height of 2 must have no effect on a pinned object: its local Y is 0 and its sorting
        // order is that of a point at height 0. The call also moves the animator under the upper
        // island's pivot.
        space.SetObjectToLogicalPosition(animator, new(16, 16, 2), pinToGround: true, useAltitude: false);

        Assert.Same(space.UpperIslandPivot, animator.Object.Parent);
        Near(new(1.1f, 0, 0.66f), animator.Object.LocalPosition);
        Assert.Equal(space.LogicalPositionToSortingOrder(new(2, 16, 0)), animator.sortingOrder);
    }

    [Fact]
    public void AHealthBarUnfoldsOnAHitAndFoldsUpAfterTheLast()
    {
        // The template is put into the static settings before the warrior and its health bar
        // exist, because hbInstance is built from it.
        AASettings.playerHealthBars = [new Template<AAHealthBar>(BuildBar)];
        var warrior = Warrior();
        var health = warrior.HealthBar;
        health.SetHealth(100, 100);
        health.Initialize(warrior);
        var bar = health.hbInstance!;
        bar.Play();
        Assert.False(bar.Panel.ActiveSelf);

        // The health left is 0.4 and the digits show 1, so the number is rounded up and a living
        // unit does not read as 0. After 125 ms the panel is unfolding, beyond its full size for
        // the moment.
        health.DamageHealth(99.6f, highlight: true);
        health.AnimationUpdate(125);
        Assert.True(bar.Panel.LocalScale.X > 1);
        Assert.Equal(("1", 0.875f), (bar.Digits!.text, bar.HealthSlider.Alpha));

        health.AnimationUpdate(875);
        health.AnimationUpdate(3000);
        // Even a hit of 0 starts the wait anew. Had it not, the 3000 ms before it and the 3400 ms
        // after it would have folded the bar already; it stays FULL and begins to fold at 3500 ms
        // from this hit.
        health.DamageHealth(0, highlight: false);
        health.AnimationUpdate(3400);
        Assert.Equal(AAHealthBar.HBStates.FULL, bar.hbState);
        health.AnimationUpdate(100);
        health.AnimationUpdate(500);
        Assert.Equal(AAHealthBar.HBStates.MARKER, bar.hbState);
    }

    /// <summary>
    /// Health lies inside the panel and follows its scale and visibility, while Level and Digits
    /// hang directly on the root and do not.
    /// </summary>
    private static AAHealthBar BuildBar()
    {
        var root = new SceneObject("Bar").Add(new SpriteRenderer { Sprite = Sprites.White }).Object;
        var panel = root.AddChild("Elements").AddChild("Panel");
        panel.LocalPosition = Vector3.UnitX;
        return root.Add(
            new AAHealthBar
            {
                Elements = panel.Parent!,
                Panel = panel,
                HealthSlider = panel.AddChild("Health").Add(new SpriteRenderer { Sprite = Sprites.White }),
                Level = root.AddChild("Level").Add<SpriteText>(),
                Digits = root.AddChild("Digits").Add<SpriteText>(),
            }
        );
    }
}
