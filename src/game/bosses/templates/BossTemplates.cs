/*
 * Gives each boss type a template whose build method assembles the boss from its design. Each
 * method makes a BossAssembly, adds attacks under the names in BossTrees, and finishes with
 * Walking for the giant and the knight or Standing for the ice mage and the mammoth. The names
 * must be those the boss's tree uses, since cooldown, strategy, mark and animation all hang on
 * them.
 */
using static Hexhold.Animation.AnimatorAuthoring;
using static Hexhold.Bosses.BossTrees;

namespace Hexhold.Bosses;

/// <summary>The four bosses.</summary>
public static class BossTemplates
{
    private const float BoulderFlightSeconds = 0.9f;

    /// <summary>
    /// Picks a build method without running it; the template calls it when it needs a boss. The
    /// knight is the default arm, so a type without an arm of its own also yields a knight.
    /// </summary>
    public static Template<BossPresenter> For(BossType type) =>
        new(
            type switch
            {
                BossType.Giant => BuildGiant,
                BossType.IceMage => BuildIceMage,
                BossType.Mammoth => BuildMammoth,
                _ => BuildKnight,
            }
        );

    private static BossPresenter BuildGiant()
    {
        var boss = new BossAssembly(BossType.Giant, "giant", height: 4.8f, Giant, UnitParts.Troops);
        // The delay is in seconds, while Emit below takes BlowTime as a share of the swing.
        // Multiplying by SwingSeconds puts the damage at the same point as the crash and its
        // sound.
        var smash = new DamageToCombatUnitWithOverrideSpawnPosition
        {
            _animationName = Smash,
            _damageDelay = SwingSeconds * BlowTime,
        };
        // His first wait is the player's time to prepare: he does not set out before it is over.
        var wait = new FixedCooldown { _startCooldown = boss.Design.parameters["WAKE_TIME"] };
        boss.Attack(Smash, "icons/hammer", smash, wait).Emit(BlowTime, EffectTemplates.Crash, "boss_smash");
        // The blast spawns its own shockwave, so the swing emits only a sound.
        boss.Attack(Stomp, "icons/boot", boss.Blast(Stomp, EffectKind.Shockwave)).Emit(BlowTime, null, "boss_smash");
        return boss.Walking(reach: 3);
    }

    private static BossPresenter BuildKnight()
    {
        var boss = new BossAssembly(BossType.Knight, "knight", height: 4, Knight, UnitParts.Troops);
        var cut = new KnightAttackToCombatUnit { _animationName = Cut };
        boss.Attack(Cut, "icons/sword", cut)
            .From(1.4f, 0.6f)
            .Emit(BlowTime, EffectTemplates.Of(EffectKind.Whirl), "sword_hit");
        boss.Attack(Whirl, "icons/buff_attackspeed", boss.Blast(Whirl, EffectKind.Whirl))
            .Emit(BlowTime, null, "sword_clash");
        return boss.Walking(
            reach: 1.8f,
            variables =>
            {
                // The tree's cut reads its strategy and damage from these variables. It is the
                // same object that Attack has already given its filter, and its damage is the
                // attackDamage of the stats.
                variables.Set(TreeParts.AttackKey, cut);
                variables.SetInt(TreeParts.DamageKey, boss.Design.stats.attackDamage);
                variables.AddPatrol(radius: 3.5f, leash: boss.Design.parameters["LEASH"]);
            }
        );
    }

    private static BossPresenter BuildIceMage()
    {
        var boss = new BossAssembly(BossType.IceMage, "ice_mage", height: 3.8f, IceMage, UnitParts.Troops);
        boss.Attack(Bolt, "icons/crystal", new DamageByProjectile { _animationName = Bolt })
            .From(1, 2.4f)
            .Emit(BlowTime, Projectiles.IceBolt, "frost");
        boss.Attack(Blizzard, "icons/buff_freeze", boss.Blast(Blizzard, EffectKind.Frost))
            .Emit(BlowTime, null, "frost");
        // Freeze is only registered, because it shares the blizzard's cooldown, mark and swing.
        // The tree casts it on the queued spots just before the blizzard strikes them and takes
        // them off the queue.
        boss.Register(
            Freeze,
            new DamageBySpawnedObjectAOE
            {
                _spawnAttackType = SpawnAttackType.Buff,
                _template = new Template<AreaBuffEmitter>(() => BuildFrozenGround(boss.Design)),
            }
        );
        return boss.Standing(
            new IceMageBuilder
            {
                _attackToPositionsBlackboard = boss.SpotAttacks,
                _attackToCombatUnitsBlackboard = boss.UnitAttacks,
                _combatUnitTargetProcessor = boss.Units,
                _targetPositionProcessor = boss.Spots,
                _positionHighlighter = boss.SpotMarks,
                _combatUnitHighlighter = boss.UnitMarks,
            }
        );
    }

    private static BossPresenter BuildMammoth()
    {
        var boss = new BossAssembly(BossType.Mammoth, "mammoth", height: 4, Mammoth, UnitParts.GroundUnits);
        // The stone hurts by the clock, so every throw must take the same time; it lies a moment where it lands.
        var hurl = new DamageByAOEProjectile { _animationName = Boulder, _damageDelay = BoulderFlightSeconds + 0.05f };
        // The outfit ignores the tree and uses its arrival only as the moment to set the flight
        // time. At 0.9 seconds, the flight is 0.05 shorter than the damage delay of 0.95.
        boss.Root.Add(new BossOutfit(_ => boss.Figure.Animator.SetProjectileFlyTime(BoulderFlightSeconds)));
        // The size sets only the look of the stone; the area it hurts comes from the boulder's
        // radius parameter.
        var stone = new Template<AoeImpactor>(() =>
            BossAssembly.AddImpactor(
                Projectiles.BuildBoulder(size: 2).Trailing("#8a7458").Object,
                boss.Design.RadiusOf(Boulder)
            )
        );
        boss.Attack(Boulder, "icons/demolish", hurl).From(2, 3).Emit(BlowTime, stone, "trebuchet_shot");
        boss.Attack(Quake, "icons/boot", boss.Blast(Quake, EffectKind.Shockwave)).Emit(BlowTime, null, "boss_smash");
        return boss.Standing(
            new MammothBuilder
            {
                _attackToPositionBlackboard = boss.SpotAttacks,
                _attackToTargetsBlackboard = boss.UnitAttacks,
                _combatUnitProcessor = boss.Units,
                _positionProcessor = boss.Spots,
                _positionHighlighter = boss.SpotMarks,
                _combatUnitHighlighter = boss.UnitMarks,
            }
        );
    }

    private static AreaBuffEmitter BuildFrozenGround(BossDesign design)
    {
        // The ice takes the blizzard's radius, so it covers the same ground as the blast and its
        // mark, and Freeze needs no radius parameter of its own.
        var radius = design.RadiusOf(Blizzard);
        var ground = EffectTemplates.Build(EffectKind.Rime, design.parameters["FREEZE_TIME"], radius).Object;
        ground.Add(new BuffableTargetIdentifier { _fieldOfView = ground.Add(new EllipseArea { Radius = radius }) });
        return ground.Add(
            new AreaBuffEmitter
            {
                _buffType = BuffType.Freeze,
                _buffModifier = design.parameters["FREEZE_MODIFIER"],
                _delay = 0.1f,
            }
        );
    }
}
