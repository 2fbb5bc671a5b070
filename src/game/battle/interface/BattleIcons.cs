namespace Hexhold.BattleInterface;

/// <summary>The pictures that stand for warriors and heroes in the battle's interface.</summary>
internal static class BattleIcons
{
    public static Sprite Of(WarriorType kind) => Sprites.Get("icons/unit_" + kind.ToString().ToLowerInvariant());

    public static Sprite Of(HeroType hero) => Sprites.Get("portraits/hero_" + hero.ToString().ToLowerInvariant());
}
