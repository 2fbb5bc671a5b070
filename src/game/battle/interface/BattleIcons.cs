namespace Hexhold.BattleInterface;

/// <summary>The pictures that stand for warriors and heroes in the battle's interface.</summary>
internal static class BattleIcons
{
    public static Sprite Of(WarriorType kind) => Sprites.Get("icons/unit_" + kind.ToString().ToLowerInvariant());

    /// <summary>A picture from the field without its empty margins, so that it fills a button.</summary>
    public static Sprite Trimmed(Sprite sprite) =>
        new()
        {
            Name = sprite.Name,
            Texture = sprite.Texture,
            Frame = sprite.Painted,
            Painted = sprite.Painted,
            Uv = sprite.Uv,
        };

    public static Sprite Of(HeroType hero) => Sprites.Get("portraits/hero_" + hero.ToString().ToLowerInvariant());
}
