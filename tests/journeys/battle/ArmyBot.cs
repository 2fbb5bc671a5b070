/*
 * Plays for a given time by alternating two steps: it drops the ready hero and the remaining
 * pocket squads, then lets BattleBot make its ordinary moves for six seconds. UseCharges is a
 * separate entry that spends abilities instead. Both aim with NearestEnemy and act through Drop,
 * which drags a button to a building or squad on the screen.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Plays as <see cref="BattleBot"/> does, and also throws the hero and the reserves in whenever it can.</summary>
public static class ArmyBot
{
    private const float SecondsBetweenDrops = 6;

    public static void Play(float seconds) => Play(seconds, null);

    public static void Play(float seconds, BuildingPresenterProxy? castle)
    {
        // BattleBot plays in the loop's iterator, so it gets its turn even after a continue. Its
        // six seconds are not cut to fit, so the last round may run past the end.
        for (var end = Time.Now + seconds; !IsDecided && Time.Now < end; BattleBot.Play(SecondsBetweenDrops, castle))
        {
            if (NearestEnemy() is not { } target)
                continue;
            // There is at least one own building here, because NearestEnemy gives null when there
            // is none.
            var front = BuildingsOf(Player.Player1)
                .MinBy(building => Vector3.Distance(building.Position, target.Position))!;
            if (Scenes.Find<HeroAbilityUIController>() is { IsReady: true })
                Drop("Abilities/Hero/Button", target);
            foreach (var pocket in Human.armyConfig.heroTTX?.PocketSquads ?? [])
                if (pocket.UseCount > 0)
                    Drop($"PocketSquads/{pocket.WarriorType}", front);
        }
    }

    /// <summary>Spends one charge of each ability that is ready.</summary>
    public static void UseCharges()
    {
        foreach (var ability in (AbilityType[])[AbilityType.Dragon, AbilityType.Arrows, AbilityType.Mercenaries])
            if (
                FindAll($"Abilities/{ability}").FirstOrDefault()?.Get<AbilityUIViewController>()
                    is { isOff: false, IsReady: true }
                && NearestEnemy() is { } target
            )
                Drop($"Abilities/{ability}/Button", target);
    }

    private static Component? NearestEnemy()
    {
        var own = BuildingsOf(Player.Player1);
        if (own.Count == 0)
            return null;
        // A building is as remote as its distance to the closest own building.
        float Remoteness(Component building) => own.Min(from => Vector3.Distance(from.Position, building.Position));

        // Once its buildings have fallen, the enemy's last archers still have to be hunted down.
        return (Component?)BuildingsOf(Player.Player2).MinBy(Remoteness) ?? SquadsOf(Player.Player2).FirstOrDefault();
    }

    private static void Drop(string button, Component building)
    {
        // The check is repeated for each drop, as the battle may be decided between two drags of
        // the same round.
        if (!IsDecided && FindAll(button).FirstOrDefault() is RectObject source)
            Drag(source.ScreenRect.Center, ScreenOf(building), frames: 6);
    }
}
