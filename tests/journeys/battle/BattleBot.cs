/*
 * Plays the human side through clicks and drags, choosing one kind of move at a time. Move tries
 * to build, then to hunt stragglers, then to man the castle, and attacks when none of these
 * applies. Play repeats Move about every two seconds until the battle is decided or the time is
 * up. The state is read afresh from the field for each move, so nothing is remembered between
 * them.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>A plain but sensible player with a mouse: builds on its ruins and gangs up on the easiest target.</summary>
public static class BattleBot
{
    private const float SecondsBetweenMoves = 2;
    private const int MostSenders = 4;
    private const int CastleGuard = 16;

    /// <summary>So many warriors more are worth spending on the castle than on another target.</summary>
    private const int CastleLure = 15;

    /// <summary>Plays until the battle is decided or the time is up. Given a castle, it takes and mans that first.</summary>
    public static void Play(float seconds, BuildingPresenterProxy? castle = null)
    {
        for (
            var end = Time.Now + seconds;
            !IsDecided && Time.Now < end;
            TryWaitUntil(() => IsDecided, SecondsBetweenMoves)
        )
            Move(castle);
    }

    public static void Move(BuildingPresenterProxy? castle = null)
    {
        // The order is the priority: each Try method returns true when it has used up the move,
        // and the rest are then skipped.
        if (!TryBuild() && !TryHunt() && !TryMan(castle))
            Attack(castle);
    }

    private static bool TryBuild()
    {
        var own = BuildingsOf(Player.Player1);
        // Archers are wanted once barracks clearly prevail: with 5 buildings the limit is 1 + 2 =
        // 3, so the fourth barracks tips it. With 2 buildings the limit is 2 and cannot be passed.
        var wantsArchers = own.Count(building => building.buildingType == BuildType.Barracks) > 1 + own.Count / 2;
        var type =
            wantsArchers
            && Human.armyConfig.constructibleBuildTypes.Contains(BuildType.Archery)
            && Human.armyConfig.GetBuildingTTX(BuildType.Archery).level > 0
                ? BuildType.Archery
                : BuildType.Barracks;
        var ruin = own.Find(building =>
            building.buildingType == BuildType.Ruin
            && building.TryGetFactory(out var factory)
            && !factory.isAlreadyBuilding
        );
        // Without a free ruin or enough food the move is left to the next kind, so a poor player
        // still attacks.
        if (ruin == null || Human.food.Value < Human.armyConfig.GetBuildingTTX(type).constructionCost)
            return false;

        // The ruin may be lost while the menu opens.
        ClickAt(ScreenOf(ruin));
        WaitSeconds(0.5f);
        if (FindAll($"UIMenuConstruction/{type}/Panel").FirstOrDefault() is RectObject item)
            ClickAt(item.ScreenRect.Center);
        return true;
    }

    /// <summary>Once the enemy has no building left, its stragglers and its boss must still be beaten.</summary>
    private static bool TryHunt()
    {
        if (BuildingsOf(Player.Player2).Count > 0)
            return false;
        var prey = Scenes
            .FindAll<CombatUnitPresenter>()
            .FirstOrDefault(unit =>
                unit is SquadPresenter or BossPresenter
                && unit.IsValidTarget()
                && unit.controller.player == Player.Player2
            );
        if (prey == null)
            return false;
        // The fullest buildings send first, at most four and no more than the stamina allows.
        // TakeWhile is evaluated between drags, so sending stops as soon as the battle is decided.
        foreach (
            var building in BuildingsOf(Player.Player1)
                .OrderByDescending(building => building.warriorsAmount.Value)
                .Take(Math.Min(MostSenders, Human.stamina.Value))
                .TakeWhile(_ => !IsDecided)
        )
            Drag(ScreenOf(building), ScreenOf(prey));
        return true;
    }

    private static bool TryMan(BuildingPresenterProxy? castle)
    {
        // With no castle given the comparison with null is unequal, so this returns here as well.
        if (castle?.controller.player != Player.Player1 || castle.warriorsAmount.Value >= CastleGuard)
            return false;
        // Another building must hold at least 8 warriors, half the guard, or the castle has to
        // wait.
        var fullest = BuildingsOf(Player.Player1).Except([castle]).MaxBy(building => building.warriorsAmount.Value);
        if (fullest is not { warriorsAmount.Value: >= CastleGuard / 2 })
            return false;
        Send(fullest, castle);
        return true;
    }

    private static void Attack(BuildingPresenterProxy? castle)
    {
        var own = BuildingsOf(Player.Player1)
            .FindAll(building => building != castle && building.warriorsAmount.Value > 2);
        // Targets that an own squad is already heading for are left out, which spreads the
        // attacks.
        var targets = Field.Buildings.FindAll(building =>
            building.controller.player != Player.Player1
            && !SquadsOf(Player.Player1).Any(squad => squad.destinationBuildingProxy == building)
        );
        // The lowest score wins: resistance, plus 0.7 for each unit of distance to the closest
        // sender, less 15 for the castle. The empty list is ruled out first because Min would
        // throw on it.
        if (
            own.Count == 0
            || targets.MinBy(target =>
                Resistance(target)
                + own.Min(from => Distance(from, target)) * 0.7f
                - (target == castle ? CastleLure : 0)
            )
                is not { } target
        )
            return;

        var senders = new List<BuildingPresenterProxy>();
        foreach (
            var building in own.OrderBy(from => Distance(from, target)).Take(Math.Min(MostSenders, Human.stamina.Value))
        )
        {
            senders.Add(building);
            // Senders join from the nearest outwards until together they match the resistance.
            // Against 18, garrisons of 8, 6 and 5 add up to 8, 14 and 19, so all three go. If the
            // permitted senders fall short, nobody is sent.
            if (senders.Sum(sender => sender.warriorsAmount.Value) < Resistance(target))
                continue;
            foreach (var sender in senders.TakeWhile(_ => !IsDecided))
                Send(sender, target);
            return;
        }
    }

    /// <summary>A guess at the warriors it takes.</summary>
    private static float Resistance(BuildingPresenterProxy target) =>
        target.warriorsAmount.Value * 1.3f
        + (target.buildingType == BuildType.Ruin ? 1 : 5)
        + (target.IsDefenceBuilding() ? 8 : 0)
        + (target.IsUnitsProducer() && target.controller.player == Player.Player2 ? 4 : 0);

    private static float Distance(Component a, Component b) => Vector3.Distance(a.Position, b.Position);
}
