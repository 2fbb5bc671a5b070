/*
 * Runs two launches that watch animated figures in a live scene, taking pictures and asserting
 * along the way. Warriors sets a ring of walkers going, then checks their walk, an archer's
 * arrows, tints and a stopped clock; these checks share the ring and the archer and follow one
 * another. HeroesAndEffects has heroes, a dragon and two machines attack, spawns every kind of
 * effect and waits until none is left in the scene.
 */
namespace Hexhold.Journeys;

/// <summary>Warriors walk, shoot, wear tints and stand still with the time; heroes, the dragon and effects show themselves.</summary>
internal sealed class AnimationJourney : Journey
{
    /// <summary>
    /// Four times the seven kinds, so each side of 14 gets two of each kind.
    /// </summary>
    private const int RingSize = 28;
    private static readonly Vector2 RingCentre = new(-7, 0);
    private static readonly WarriorType[] Kinds =
    [
        WarriorType.Swordsman,
        WarriorType.Archer,
        WarriorType.Cavalry,
        WarriorType.Mercenaries,
        WarriorType.Skeleton,
        WarriorType.Undead,
        WarriorType.Bear,
    ];

    public override string Name => "animation";

    protected override Action[] Launches => [Warriors, HeroesAndEffects];

    private static void Warriors()
    {
        var stage = AnimationStage.Open(halfHeight: 8);
        var ring = Enumerable
            .Range(0, RingSize)
            .Select(i =>
                stage.Walk(
                    stage.Add(Kinds[i % Kinds.Length], i < RingSize / 2 ? Player.Player1 : Player.Player2, RingCentre),
                    RingCentre,
                    radius: 5,
                    start: i * 360f / RingSize
                )
            )
            .ToList();
        WaitSeconds(1);
        Picture("walking");
        CheckWalk(ring);

        var archer = stage.Add(WarriorType.Archer, Player.Player1, new(8, -2));
        var arrow = Shoot(archer, ring[^1], "arrow");
        // The first arrow has landed by now, so the next shot must take the same object from the
        // pool instead of making a new one.
        Assert.Same(arrow, Shoot(archer, ring[0], "arrow-reused"));
        CheckTints(ring);
        CheckStandstill(archer, ring);
    }

    /// <summary>
    /// Reads the playing state afresh at each call, because sprite, colour and material change as
    /// the animation runs. The figure must be playing something.
    /// </summary>
    private static SpriteRenderer Body(AtlasAnimator figure) => figure.playingState!.AASprites[0].MainRend;

    private static void CheckWalk(List<AtlasAnimator> ring)
    {
        foreach (var figure in ring)
        {
            // A walker on a circle heads at right angles to its radius. Headings close to an axis
            // are skipped below, since the choice of side or of front and back is not clear-cut
            // there.
            var heading = (figure.logicalPosition.XY - RingCentre).Normalized.Rotated(90);
            if (MathF.Abs(heading.X) > 0.25f)
                Assert.Equal(heading.X < 0, Body(figure).FlipX);
            if (MathF.Abs(heading.Y) > 0.6f)
                Assert.Contains(heading.Y > 0 ? "move_back" : "move_front", Body(figure).Sprite!.Name);
        }
        // Compares the last character of the sprite names: at least five different ones must be
        // showing at the same moment.
        Assert.True(ring.DistinctBy(figure => Body(figure).Sprite!.Name[^1]).Count() > 4, "They walk in step.");
        // From the top of the screen down, the order may stay level but must not drop, so that
        // nearer figures cover those behind. The last assertion rules out one order for all.
        var orders = ring.OrderByDescending(figure => figure.Position.Y)
            .Select(figure => Body(figure).SortingOrder)
            .ToList();
        Assert.Equal(orders.Order(), orders);
        Assert.True(orders[0] < orders[^1]);
    }

    private static AASpawnedProjectile Shoot(AtlasAnimator archer, AtlasAnimator target, string picture)
    {
        ProjectileOnCompleteActionInfo? report = null;
        archer.SetAttackTarget(target);
        // The subscription ends when the method returns, so a later shot does not write to this
        // report.
        using var shot = archer.OnProjectileAttackAsObservable().Subscribe(info => report = info);
        var arrow = WaitFor<AASpawnedProjectile>();
        WaitSeconds(0.3f);
        var before = arrow.Position;
        WaitFrames();
        Picture(picture);
        // The arrow must point the way it moved over the last frames, as measured on the screen.
        Assert.Equal(0, Maths.DeltaAngle((arrow.Position - before).XY.Angle, arrow.Object.Angle), 0.1);
        Assert.True(arrow.logicalPosition.Z > 5, "The arrow flies flat.");

        WaitUntil(() => report != null, "the arrow to arrive");
        Assert.True(report!.Value.isReachedTarget);
        // The target keeps walking during the flight, so the arrow has to land where the target is
        // now, not where it was at the shot.
        Assert.InRange(Vector2.Distance(arrow.logicalPosition.XY, target.logicalPosition.XY), 0, 0.2f);
        return arrow;
    }

    private static void CheckTints(List<AtlasAnimator> ring)
    {
        // i * 3 / 28 in whole numbers splits the ring into runs of 10, 9 and 9 figures, one run
        // for each of three effects.
        for (var i = 0; i < ring.Count; i++)
            ring[i].MaterialController.AnimateEffect((MaterialFXTypes)(i * 3 / ring.Count));
        WaitFrames(2);
        Picture("tints");
        Assert.Equal(3, ring.DistinctBy(figure => Body(figure).Color).Count());
        Assert.All(ring, figure => Assert.Equal(Shading.Colorize, Body(figure).Material?.Shading));
        // By now the effects must have run out and handed back the plain look: no material and
        // white.
        WaitSeconds(2.1f);
        Assert.All(ring, figure => Assert.Equal((null, Color.White), (Body(figure).Material, Body(figure).Color)));
    }

    private static void CheckStandstill(AtlasAnimator archer, List<AtlasAnimator> ring)
    {
        archer.PlayAttackOnce();
        var arrow = WaitFor<AASpawnedProjectile>();
        // Sums up the moment as text: the sprite of each walker and the position of the flying
        // arrow. Any movement changes it.
        string Scene() => string.Join(' ', ring.Select(figure => Body(figure).Sprite!.Name)) + arrow.Position;

        Time.Scale = 0;
        // Lets the stop take hold before the reference is taken.
        WaitFrames();
        var frozen = Scene();
        WaitSeconds(1);
        Assert.Equal(frozen, Scene());
        Time.Scale = 1;
        WaitFrames(5);
        Assert.NotEqual(frozen, Scene());
    }

    private static void HeroesAndEffects()
    {
        var stage = AnimationStage.Open(halfHeight: 10);
        var heroes = new[] { HeroType.Warrior, HeroType.Archer, HeroType.Necromancer }
            .Select(
                (type, i) =>
                    stage.Add(
                        holder => FigureTemplates.Hero(holder, type),
                        Player.Player1,
                        new(-15, 6 - 3 * i),
                        Gear(i + 1)
                    )
            )
            .ToList();
        var breath = new Template<AASpawnedObject>(() =>
            EffectTemplates.Build(EffectKind.Breath, seconds: 2, radius: 1.5f)
        );
        List<AtlasAnimator> shooters =
        [
            .. heroes,
            stage.Add(holder => FigureTemplates.Dragon(holder, breath), Player.Player1, new(-3, 3)),
            stage.Add(Shooters.Trebuchet, Player.Player1, new(3, 1)),
            stage.Add(Shooters.ArrowsLauncher, Player.Player1, new(4, 3)),
        ];
        heroes.ForEach(hero => hero.PlayDeployFX());
        WaitSeconds(0.8f);
        Picture("heroes");
        // The deployment must have brought the heroes down to the ground by now.
        Assert.All(heroes, hero => Assert.Equal(0, hero.logicalAltitude));

        foreach (var shooter in shooters)
        {
            // There is no enemy here, so each shooter aims at a spot 9 units to its right.
            shooter.SetAttackTarget(shooter.logicalPosition + new Vector3(9, 0, 0));
            shooter.PlayAttackOnce();
        }
        WaitSeconds(0.5f);
        var kinds = Enum.GetValues<EffectKind>();
        for (var i = 0; i < kinds.Length; i++)
            AASpawnedObject.DoSpawn(
                null,
                EffectTemplates.Of(kinds[i]),
                SpawnParams.FromTemplate(),
                true,
                new(-16 + i * 2.3f, -7, 0)
            );
        WaitSeconds(0.15f);
        Picture("effects");
        // This also covers effects that the attacks themselves have spawned, not just the row
        // above.
        WaitUntil(() => Scenes.Find<AASpawnedObject>() == null, "every effect to be back in the pool", seconds: 5);
    }

    private static HeroTTX Gear(int tier) =>
        new()
        {
            headEquipTemplate = HeroModels.Equipment(HeroEquipmentType.Helmet, tier),
            chestEquipTemplate = HeroModels.Equipment(HeroEquipmentType.Armor, tier),
            rightHandWeaponTemplate = HeroModels.Equipment(HeroEquipmentType.Staff, tier),
        };
}
