using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>
/// Reports warriors, heroes and bosses who stand about in a battle. There is always an enemy to go for or a door to go
/// in at, so only a boss may wait, for somebody to come into its sight.
/// </summary>
internal sealed class IdleWatch : Component
{
    /// <summary>Seconds of the battle's time.</summary>
    private const float Patience = 20;

    /// <summary>Those who are only jostled do not get farther.</summary>
    private const float Stir = 0.5f;

    private readonly Dictionary<uint, (Vector2 Place, float Since)> _rests = [];

    protected override void Update()
    {
        if (IsDecided)
            return;
        foreach (var squad in Field.SquadsOnField)
            Look(squad, squad.squadUnit._atlasAnimator);
        foreach (var hero in Field.Heroes)
            Look(hero, hero.atlasAnimator);
        foreach (var clickable in Field.ClickableUnits)
        {
            if (clickable.unit is BossPresenter { concreteModel: not null } boss)
                Look(boss, boss.atlasAnimator, mayWait: !SeesAnyone(boss));
        }
    }

    private static bool SeesAnyone(BossPresenter boss)
    {
        var sight = BossDesign.All[boss.bossType].parameters["SIGHT"];
        return Field.SquadsOnField.Exists(squad =>
            boss.IsEnemy(squad) && squad.token.OverlapEllipseArea(boss.token.position, sight)
        );
    }

    private void Look(CombatUnitPresenter unit, AtlasAnimator figure, bool mayWait = false)
    {
        var place = unit.token.position;
        var isActing = figure.playingState?.Name is not ("IDLE" or "MOVE");
        if (
            mayWait
            || isActing
            || !_rests.TryGetValue(unit.liveID, out var rest)
            || Vector2.Distance(place, rest.Place) > Stir
        )
            _rests[unit.liveID] = (place, Time.Now);
        else if (Time.Now - rest.Since > Patience)
        {
            Log.Error($"{unit.token} of {unit.controller.player} has stood idle for {Patience} s at {Elapsed:0} s.");
            _rests[unit.liveID] = (place, float.PositiveInfinity);
        }
    }
}
