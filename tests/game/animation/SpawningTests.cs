/*
 * Checks what animators spawn: when effects appear, how long they live, how they turn and scale,
 * and whom projectiles and beams hit. Most tests take a shooter whose attack lasts one second and
 * spawns at 500 ms, start that attack and count or inspect what is alive. Effects that end go back
 * to a pool and the same instance may serve again, so many tests spawn twice to show that nothing
 * of the first use is left. ForcedUpdate on the shooter does not age its effects; scene frames do.
 */
namespace Hexhold.Tests.Animation;

public sealed class SpawningTests : AnimationTest
{
    private static readonly RotationParams FollowSpawner = new()
    {
        enabled = true,
        SetupMethod = RotationSetupMethods.CalculatedByObject,
    };

    /// <summary>
    /// Effects resting in the pool are not found, so the count falls to zero when they end even
    /// though the instances are kept.
    /// </summary>
    private static int Alive => Scenes.FindAll<AASpawnedObject>().Count();

    /// <summary>
    /// The looping attack spawns at 500, 1500, 2500 and 3500 ms. The updates end at 499, 1400 and
    /// 3650, so they cross none, one and three of these moments, four in all. A MaxSpawns of 0 sets
    /// no limit, and SkipIfAlive leaves it at one because the first effect does not age here.
    /// </summary>
    [Theory]
    [InlineData(0, false, 4)]
    [InlineData(2, false, 2)]
    [InlineData(0, true, 1)]
    public void ALongStepSpawnsForEveryPeriodItCrosses(int maxSpawns, bool skipIfAlive, int spawned)
    {
        var shooter = Shooter(
            Effect(),
            spawn =>
                (spawn.SpawnParams.SpawnerOpt.MaxSpawns, spawn.SpawnParams.SpawnerOpt.SkipIfAlive) = (
                    maxSpawns,
                    skipIfAlive
                )
        );
        shooter.Play("ATTACK");
        shooter.ForcedUpdate(499);
        Assert.Equal(0, Alive);
        shooter.ForcedUpdate(901);
        shooter.ForcedUpdate(2250);
        Assert.Equal(spawned, Alive);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void ChildrenDieWithTheirSpawnerOrAreLeftBehind(bool kill, int survivors)
    {
        var shooter = Shooter(
            Effect(),
            spawn =>
                (spawn.SpawnParams.SpawnerOpt.SpawnAsChild, spawn.SpawnParams.SpawnerOpt.KillOnSpawnerStop) = (
                    true,
                    kill
                )
        );
        shooter.Play("ATTACK");
        // This passes the spawns at 500 and 1500 ms, hence two children.
        shooter.ForcedUpdate(1600);

        // Switching the unit off stops the spawner. Children that are not killed with it have to
        // be detached from the inactive unit, and then end by themselves in the following 1.1 s.
        shooter.Object.Parent!.SetActive(false);

        Assert.Equal(survivors, Alive);
        Seconds(1.1f);
        Assert.Equal(0, Alive);
    }

    /// <summary>
    /// The sector runs from 350 through 0 to 20 and thus wraps round. The spawn at 500 ms is
    /// skipped at angle 200, the one at 1500 ms happens at angle 10, and 355 still lies inside. The
    /// end angle does not belong to the sector, so turning to 20 kills the effect.
    /// </summary>
    [Fact]
    public void AnEffectOfASectorLivesOnlyWhileItsSpawnerFacesIt()
    {
        var shooter = Shooter(
            Effect(),
            spawn =>
                spawn.SpawnParams.SpawnerOpt = new()
                {
                    SpawnInSector = true,
                    KillOnSectorExit = true,
                    StartAngle = 350,
                    EndAngle = 20,
                }
        );
        shooter.Play("ATTACK");
        int AliveAt(float angle, int milliseconds)
        {
            shooter.angle = angle;
            shooter.ForcedUpdate(milliseconds);
            return Alive;
        }

        // The calls run from left to right and each continues from the time and the effects that
        // the one before it left.
        Assert.Equal([0, 1, 1, 0], [AliveAt(200, 600), AliveAt(10, 1000), AliveAt(355, 1), AliveAt(20, 1)]);
    }

    /// <summary>
    /// The instance was turned upwards in its first use, so the second has to set the angle afresh.
    /// DeltaAngle is used because 0 and 360 are the same heading.
    /// </summary>
    [Fact]
    public void APooledEffectTakesTheAngleOfItsNewSpawner()
    {
        var shooter = Shooter(Effect(effect => effect.SpawnParams.CommonOpt.GORotationParams = FollowSpawner));
        var first = SpawnFacing(shooter, Vector2.UnitY);
        var second = SpawnFacing(shooter, Vector2.UnitX);

        Assert.Same(first, second);
        Assert.Equal(0, Maths.DeltaAngle(0, second.Object.Angle), 0.01);
    }

    [Fact]
    public void AFixedAngleDoesNotPileUpOverReuses()
    {
        var turn = new RotationParams
        {
            enabled = true,
            SetupMethod = RotationSetupMethods.FixedAngle,
            FixedAngle = 30,
        };
        var shooter = Shooter(Effect(effect => effect.SpawnParams.CommonOpt.GORotationParams = turn));
        SpawnFacing(shooter, Vector2.UnitX);
        // The second use is the one checked: adding the 30 degrees to what the first left would
        // give 60.
        Assert.Equal(30, SpawnFacing(shooter, Vector2.UnitX).Object.Angle, 0.01);
    }

    [Fact]
    public void AnArrowArcsFollowsItsTargetAndReportsOneHit()
    {
        var (archer, target) = (Warrior(WarriorType.Archer), Warrior());
        target.logicalPosition = new(10, 0, 0);
        List<ProjectileOnCompleteActionInfo> reports = [];
        archer.SetAttackTarget(target);
        archer.SetProjectileFlyTime(1);
        using var shot = archer.OnProjectileAttackAsObservable().Subscribe(reports.Add);

        Seconds(0.7f);
        var arrow = Scenes.Find<AASpawnedProjectile>()!;
        // The arrow points along its arc, upwards at 0.7 s and downwards at 1.4 s.
        Assert.InRange(Maths.DeltaAngle(0, arrow.Object.Angle), 10, 60);
        Seconds(0.7f);
        Assert.InRange(Maths.DeltaAngle(0, arrow.Object.Angle), -60, -10);
        // The target moves while the arrow is in the air, and the hit is then measured at its new
        // place, so the goal cannot have been fixed at launch.
        target.logicalPosition = new(10, 5, 0);
        Seconds(0.3f);

        Assert.True(Assert.Single(reports).isReachedTarget);
        Assert.InRange(Vector2.Distance(new(10, 5), arrow.logicalPosition.XY), 0, 0.15f);
        Assert.Equal(0, Alive);
    }

    [Fact]
    public void AShotAtSomeoneWhoDiesLandsWhereHeWasAndNotOnHisSuccessor()
    {
        var (archer, target) = (Warrior(WarriorType.Archer), Warrior());
        target.logicalPosition = new(10, 0, 0);
        archer.SetAttackTarget(target);
        archer.PlayAttackOnce();
        Seconds(0.6f);
        var arrow = Scenes.Find<AASpawnedProjectile>()!;

        // Stop ends the target's life and PlayIdle begins another in the same object. The arrow in
        // flight must notice the change and keep to x = 10 instead of turning towards -20.
        target.Stop();
        target.PlayIdle();
        target.logicalPosition = new(-20, 0, 0);
        Seconds(2);

        // The arrow has ended by now, but its object is kept with its last position, so that can
        // still be read.
        Assert.InRange(arrow.logicalPosition.X, 9.8f, 10.2f);
    }

    [Fact]
    public void AGrowingShotLeavesItsSpawnPointSmallEachTimeItIsReused()
    {
        var shooter = Shooter(
            new Template<AAScaledProjectile>(() =>
                new SceneObject("Shot") { LocalScale = new(2) }
                    .Add(new AASpawnedProjectile { RandomRadius = 0 })
                    .Object.Add(new AAScaledProjectile { _growth = 1 })
            ),
            spawn =>
                spawn.SpawnPointProvider = new PlainSpawnPointProvider
                {
                    _transform = SceneObject.Create("Muzzle").At(0, 4),
                }
        );
        shooter.SetAttackTarget(new Vector3(10, 4, 0));

        // The shot starts at its authored scale of 2 and has grown by half, to 3, when it is
        // half-way to x = 10. The second round would start too large if the first one's growth
        // were kept.
        for (var shots = 0; shots < 2; shots++)
        {
            shooter.PlayAttackOnce();
            Until(() => Alive == 1);
            var shot = Scenes.Find<AASpawnedProjectile>()!;
            Assert.Equal(4, shot.logicalPosition.Y, 0.01);
            Assert.Equal(2, shot.Object.LocalScale.X, 0.05);
            Until(() => shot.logicalPosition.X >= 5);
            Assert.Equal(3, shot.Object.LocalScale.X, 0.1);
            Until(() => Alive == 0);
        }
    }

    [Fact]
    public void AProjectileThatIsStoppedEarlyReportsOneMiss()
    {
        // The bolt leaves at 0.5 s and the attack ends at 1 s, long before a target 20 units away
        // is reached, and the end of the attack kills the bolt.
        var shooter = Shooter(Projectiles.IceBolt, spawn => spawn.SpawnParams.SpawnerOpt.KillOnSpawnerStop = true);
        List<ProjectileOnCompleteActionInfo> reports = [];
        shooter.SetProjectileOnCompleteAction(reports.Add);
        shooter.SetAttackTarget(new Vector3(20, 0, 0));
        shooter.PlayAttackOnce();

        Seconds(3);

        // A miss is reported as the default value, so isReachedTarget is false, and it is reported
        // once only.
        Assert.Equal([default], reports);
        Assert.Equal(0, Alive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AShotWithoutATargetIsDisposedOf(bool isBeam)
    {
        SceneObject? shot = null;
        var template = isBeam ? Beam() : Projectiles.Arrow;
        // The wrapping template keeps hold of the object it builds, because a destroyed shot can
        // no longer be found in the scene.
        var shooter = Shooter(new Template<SceneObject>(() => shot = template.BuildObject()));
        shooter.PlayAttackOnce();
        Seconds(0.6f);

        Assert.True(shot!.IsDestroyed);
        Assert.Contains(Logged, line => line.Contains("attack target not set"));
    }

    /// <summary>
    /// The nearer target comes second, so an end anchor still stretched from the first use would
    /// miss it.
    /// </summary>
    [Fact]
    public void ABeamMeetsItsTargetEachTimeItIsReused()
    {
        var shooter = Shooter(Beam());
        foreach (float distance in new[] { 6, 3 })
        {
            shooter.SetAttackTarget(new Vector3(distance, 0, 0));
            shooter.PlayAttackOnce();
            // The beam is spawned at 0.5 s, and the rest of the wait grows by 0.4 s per unit of
            // distance: 3.9 s in all for 6 units and 2.7 s for 3. A quarter of a second later the
            // beam is gone.
            Seconds(0.5f + 1 + 2 * distance / 5);
            Near(new(distance, 0, 0), Scenes.Find<AASpawnedBeam>()!.EndAnchor!.Position);
            Seconds(0.25f);
            Assert.Equal(0, Alive);
        }
    }

    [Fact]
    public void ParticlesAreScaledFromTheirAuthoredValuesAndRunOutBeforePooling()
    {
        var template = new Template<AASpawnedObject>(() =>
        {
            var fire = EffectTemplates.Build(EffectKind.Smoke, seconds: 0.5f);
            fire.Require<ParticleSystem>().StartSize = 1;
            fire.SpawnParams.CommonOpt.PSScaleParams = new()
            {
                enabled = true,
                OverallScale = 2,
                AltitudeScaleFactor = 0.25f,
            };
            return fire;
        });
        for (var use = 0; use < 2; use++)
        {
            var effect = AASpawnedObject.DoSpawn(null, template, SpawnParams.FromTemplate(), true, new(0, 0, 4))!;
            var particles = effect.Require<ParticleSystem>();
            // The authored size of 1 is multiplied by the overall scale 2 and by 1 + 0.25 × 4 = 2
            // for the height of 4, which makes 4. The second use has to give 4 again; scaling the
            // already scaled value would give 16.
            Assert.Equal((4, 0.6f), (particles.StartSize, particles.Shape!.Value.Radius));

            // After its 0.5 s the effect fades: it emits nothing new, but the particles already in
            // the air play on. It goes back to the pool only when they have run out.
            Seconds(0.7f);
            Assert.Equal((true, false, true), (effect.isFadingPhase, particles.IsEmitting, particles.IsPlaying));
            Seconds(1.2f);
            Assert.Equal(0, Alive);
        }
    }

    [Fact]
    public void AChargeReachesTheEffectsThatUseIt()
    {
        var shooter = Shooter(
            Effect(effect =>
                effect.ChargeController = new()
                {
                    enabled = true,
                    MaxParticles = Curve.Linear((0, 0), (1, 25.8f)),
                    MaxParticlesForParticleSystem = [effect.Object.Add<ParticleSystem>()],
                }
            )
        );
        var particles = SpawnFacing(shooter, Vector2.UnitX).Require<ParticleSystem>();
        // The charge is set after the spawn and must reach an effect that is already alive. Half a
        // charge gives 25.8 × 0.5 = 12.9, which is cut to 12.
        shooter.chargeValue = 0.5f;
        Assert.Equal(12, particles.MaxParticles);
    }

    [Fact]
    public void ACorpseCopiesTheLastFrameAndFades()
    {
        var warrior = Warrior(WarriorType.Archer);
        warrior.PlayAttackOnce();
        var template = new Template<AASpawnCorpse>(() =>
        {
            var root = new SceneObject("Corpse");
            return root.Add(new AASpawnCorpse { _sprite = root.Add<SpriteRenderer>(), _fadeTime = 2 });
        });
        var spawner = warrior.playingState!.ActualObject.Require<AASpawner>();
        // The corpse is spawned while the archer is still attacking, because it takes over the
        // sprite that is shown at that moment.
        var corpse = AASpawnedObject.DoSpawn(spawner, template, new())!.Require<SpriteRenderer>();
        Assert.Same(Picture(warrior).Sprite, corpse.Sprite);

        warrior.PlayIdle();
        // The archer idles on while the corpse fades by itself. A _fadeTime of 2 leaves half the
        // alpha after 0.5 s, not the 0.75 that a linear fade of two seconds would leave.
        Seconds(0.5f);
        Assert.Equal(0.5f, corpse.Alpha, 0.05);
    }

    [Fact]
    public void ADeploymentTimerKeepsGameTime()
    {
        var faces = Sprites.Frames("figures/archer_blue/move_front");
        AASettings.instance!.DeploymentTimer = new(() =>
            new SceneObject("Timer").Add<SpriteRenderer>().Object.Add(new DeploymentTimer { ClockSprites = faces })
        );
        AATools.ShowDeploymentTimer(Warrior(), Vector3.Zero, waitTimeInSeconds: 2);
        var timer = Scenes.Find<DeploymentTimer>()!;

        // Just past half of the two seconds the fifth face is shown, and after 2.05 s the timer is
        // destroyed.
        Seconds(1.05f);
        Assert.Same(faces[4], timer.Require<SpriteRenderer>().Sprite);
        Seconds(1);
        Assert.True(timer.IsDestroyed);
    }

    [Fact]
    public void AnEffectThatNowServesAnotherSpawnerDoesNotHoldBackItsOldOne()
    {
        var template = Effect();
        var shooter = Shooter(template, spawn => spawn.SpawnParams.SpawnerOpt.SkipIfAlive = true);
        var first = SpawnFacing(shooter, Vector2.UnitX);
        Seconds(2);
        // The first effect has ended and its instance is handed out again, this time without a
        // spawner. The shooter still fired that instance last, but must not take it for a living
        // effect of its own, so SkipIfAlive lets the next attack spawn a second one.
        Assert.Same(first, AASpawnedObject.DoSpawn(null, template, new()));

        shooter.PlayAttackOnce();
        Seconds(0.6f);

        Assert.Equal(2, Alive);
    }

    [Fact]
    public void ACopiedTargetThatWasReusedMeanwhileStaysWhereItWas()
    {
        var (target, aim, copy) = (Warrior(), new AttackTargetData(), new AttackTargetData());
        aim.SetTarget(target);
        // The life that aim was set on ends here, and the same object starts another and moves to
        // x = 9. The copy has to take over the ended life as well, and so stays at the origin
        // where the target was.
        target.Stop();
        target.PlayIdle();
        target.logicalPosition = new(9, 0, 0);

        copy.CopyTargetData(aim);

        Assert.Equal(Vector2.Zero, copy.UpdateTargetAndGetPosition().XY);
    }

    [Fact]
    public void AnEllipsesSpawnPointTurnsWithTheAnimator()
    {
        var shooter = Shooter(Effect());
        var attack = shooter.GetState("ATTACK")!.ActualObject;
        var rim = SceneObject.Create("Rim").Add(new EllipseArea { Radius = 2.8f });
        attack.Require<AASpawner>().SpawnEvents[0].SpawnPointProvider = attack.Add(
            new EllipseSpawnPointProvider
            {
                _AATransform = attack.Require<AATransform>(),
                _angleOffset = -90,
                _ellipseAreas = [rim],
            }
        );

        // The ellipse is flattened, 2.8 units wide but 2 high, so the point facing right is
        // farther out than the one facing up.
        Near(new(2.8f, 0, 0), SpawnFacing(shooter, Vector2.UnitX).logicalPosition);
        Near(new(0, 2, 0), SpawnFacing(shooter, Vector2.UnitY).logicalPosition);
    }

    /// <summary>
    /// Each target starts at the spawner's 20 degrees plus the relative 10. Half a turn per second
    /// adds 0.5 × 360 × 0.1 = 18 during the 100 ms, which makes 48. The controllers run on the
    /// clock animator's time, so updating that one moves them all.
    /// </summary>
    [Fact]
    public void EveryKindOfTargetIsSetToItsAngleAndSpunFromThere()
    {
        var (clock, figure) = (Warrior(), Warrior());
        var (wheel, effect) = (SceneObject.Create("Wheel"), SceneObject.Create("Effect").Add<AASpawnedObject>());
        var (sparks, smoke) = (wheel.Add<ParticleSystem>(), effect.Object.Add<ParticleSystem>());
        effect.childController.StartRotationForParticleSystem = [smoke];
        effect.childController.Initialize();
        var spin = new RotationParams
        {
            enabled = true,
            SetupMethod = RotationSetupMethods.RelativeToSpawnerAngle,
            UpdateMethod = RotationUpdateMethods.TurnsPerSecond,
            RelativeAngle = 10,
            TurnsPerSecond = 0.5f,
        };
        foreach (var target in new object[] { wheel, sparks, effect, figure })
        {
            var controller = new RotationController();
            controller.Initialize(spin, target, null, clock, null);
            controller.Play(spawnerAngle: 20);
        }

        clock.ForcedUpdate(100);

        // The targets store their angle differently and are brought to plain degrees here:
        // particle rotations are in radians, and an animator's angle contains a fixed bias.
        float[] angles =
        [
            wheel.Angle,
            sparks.StartRotation * Maths.Rad2Deg,
            smoke.StartRotation * Maths.Rad2Deg,
            figure.angle - AAMathf.AnimatorAngleBias,
        ];
        Assert.All(angles, angle => Assert.Equal(48, angle, 0.01));
    }

    /// <summary>
    /// The end anchor is authored 2 units from the root, which is neither of the distances the beam
    /// is fired at, so it has to be moved to meet its target.
    /// </summary>
    private static Template Beam() =>
        new Template<AASpawnedBeam>(() =>
        {
            var root = new SceneObject("Beam");
            var end = root.AddChild("End");
            end.LocalPosition = new(2, 0, 0);
            return root.Add(new AASpawnedBeam { EndAnchor = end });
        });

    /// <summary>Lets earlier effects end, and returns the one that a new attack spawns.</summary>
    private static AASpawnedObject SpawnFacing(AtlasAnimator shooter, Vector2 direction)
    {
        Seconds(2);
        shooter.lookDirection = direction;
        shooter.PlayAttackOnce();
        // The spawn comes at 0.5 s, so the new effect is about a tenth of a second old when it is
        // returned.
        Seconds(0.6f);
        return Scenes.Find<AASpawnedObject>()!;
    }
}
