/*
 * Looks up a hero class's rune and glow colours and applies the alpha the caller asks for, so that
 * a rune can start transparent and fade up to RuneAlpha.
 */
namespace Hexhold.Units;

/// <summary>The colours of each hero class.</summary>
public static class HeroSettings
{
    public const float RuneAlpha = 0.8f;
    public const float NecromancerProjectileDistance = 5;

    public static readonly IReadOnlyDictionary<HeroType, Color> RuneColor = new Dictionary<HeroType, Color>
    {
        [HeroType.Warrior] = new(0.45f, 0.98f, 0.76f),
        [HeroType.Archer] = new(0.95f, 0.68f, 0.30f),
        [HeroType.Necromancer] = new(0.73f, 0.46f, 0.96f),
    };

    public static readonly IReadOnlyDictionary<HeroType, Color> RuneGlowColor = new Dictionary<HeroType, Color>
    {
        [HeroType.Warrior] = new(0.15f, 0.37f, 0.46f),
        [HeroType.Archer] = new(0.87f, 0.23f, 0.14f),
        [HeroType.Necromancer] = new(0.14f, 0.11f, 0.67f),
    };

    /// <summary>
    /// Only Warrior, Archer and Necromancer have entries; another HeroType, such as None or Boss,
    /// makes the lookup throw KeyNotFoundException.
    /// </summary>
    public static Color RuneColorWithAlpha(HeroType heroType, float alpha) => RuneColor[heroType].WithAlpha(alpha);

    public static Color RuneGlowColorWithAlpha(HeroType heroType, float alpha) =>
        RuneGlowColor[heroType].WithAlpha(alpha);
}
