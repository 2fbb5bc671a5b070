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
        for (var end = Time.Now + seconds; !IsDecided && Time.Now < end; BattleBot.Play(SecondsBetweenDrops, castle))
        {
            var own = BuildingsOf(Player.Player1);
            if (own.Count == 0)
                continue;
            float Remoteness(Component building) => own.Min(from => Vector3.Distance(from.Position, building.Position));

            // Once its buildings have fallen, the enemy's last archers still have to be hunted down.
            var target =
                (Component?)BuildingsOf(Player.Player2).MinBy(Remoteness) ?? SquadsOf(Player.Player2).FirstOrDefault();
            if (target is null)
                continue;
            if (Scenes.Find<HeroAbilityUIController>() is { IsReady: true })
                Drop("Abilities/Hero/Button", target);
            var front = own.MinBy(building => Vector3.Distance(building.Position, target.Position))!;
            foreach (var pocket in Human.armyConfig.heroTTX?.PocketSquads ?? [])
                if (pocket.UseCount > 0)
                    Drop($"PocketSquads/{pocket.WarriorType}", front);
        }
    }

    private static void Drop(string button, Component building)
    {
        if (!IsDecided && FindAll(button).FirstOrDefault() is RectObject source)
            Drag(source.ScreenRect.Center, ScreenOf(building), frames: 6);
    }
}
