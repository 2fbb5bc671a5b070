/*
 * Turns pose-driven drawing functions into named sprites, one set of 46 frames per figure: 23 from
 * the front and the same 23 from the back. Sprites lets InColour yield soldiers, beasts, heroes
 * and a dragon for each side, then appends the heroes' equipment. Both hand their functions to
 * Frames, which pairs them with each pose. Nothing is drawn at that point: a SpriteArt receives a
 * function that draws its frame when called.
 */
namespace Hexhold.Art;

/// <summary>Every frame of everything that fights, in each side's colour.</summary>
internal sealed class Figures : IPainter
{
    /// <summary>
    /// Bare heroes and their equipment share this size and the same frame, because an overlay fits
    /// the body only at equal scale.
    /// </summary>
    private const double HeroSize = 1.9;
    private const double DragonSize = 1.4;

    private static readonly Frame Room = Frame.Standing(104, 78, 18);
    private static readonly Frame Sky = Frame.Centred(180, 140);

    private static readonly (string Kind, double Size, Func<Pose, Color, Drawing> Draw)[] Uniformed =
    [
        ("swordsman", 1.05, Soldiers.Swordsman),
        ("archer", 1.05, Soldiers.Archer),
        ("cavalry", 0.98, Soldiers.Cavalry),
        ("mercenary", 1.1, Soldiers.Mercenary),
        ("skeleton", 1.1, Soldiers.Skeleton),
        ("undead", 1.1, Soldiers.Undead),
    ];

    /// <summary>These wear nobody's colours.</summary>
    private static readonly (string Kind, double Size, Func<Pose, Drawing> Draw)[] Wild =
    [
        ("bear", 1.15, Beasts.Bear),
        ("mammoth", 2.4, Beasts.Mammoth),
        ("giant", 3.7, Champions.Giant),
        ("ice_mage", 2.7, Champions.IceMage),
        ("knight", 2.8, Champions.Knight),
    ];

    private static readonly (string Kind, Func<Pose, Color, int, Outfit> Dress)[] Heroes =
    [
        ("hero_warrior", HeroOutfits.Warrior),
        ("hero_archer", HeroOutfits.Archer),
        ("hero_necromancer", HeroOutfits.Necromancer),
    ];

    public IEnumerable<SpriteArt> Sprites() =>
        Sides.SelectMany(side => InColour(side.Name, side.Color)).Concat(Equipment()).SelectMany(frames => frames);

    private static IEnumerable<IEnumerable<SpriteArt>> InColour(string side, Color color)
    {
        foreach (var (kind, size, draw) in Uniformed)
            yield return Frames($"{kind}_{side}", Room, size, pose => draw(pose, color));
        // Only the sprite's name carries the side here; the drawing function takes no colour, so
        // each side gets the same picture.
        foreach (var (kind, size, draw) in Wild)
            yield return Frames($"{kind}_{side}", Room, size, draw);
        foreach (var (kind, dress) in Heroes)
            yield return Frames($"{kind}_{side}", Room, HeroSize, pose => Biped.Draw(dress(pose, color, 0), pose, .9));
        // Idle, dead and back views of the dragon are borrowed from its front views in motion.
        // Idle frames 0 to 3 become Move frames 0, 2, 4 and 6, and the modulo turns dead frame 4,
        // doubled to 8, back into 0. The sprite keeps the name of the pose asked for.
        yield return Frames(
            $"dragon_{side}",
            Sky,
            DragonSize,
            pose =>
                Beasts.Dragon(
                    pose.Motion is Motion.Attack or Motion.Move
                        ? pose with
                        {
                            IsBack = false,
                        }
                        : new Pose(Motion.Move, pose.Frame * 2 % 8, false),
                    color
                )
        );
    }

    /// <summary>
    /// Makes 27 sets: three heroes, three slots, three tiers. Their names hold no side, so the
    /// outfit is dressed in neutral Grey and one overlay serves each side.
    /// </summary>
    private static IEnumerable<IEnumerable<SpriteArt>> Equipment() =>
        from hero in Heroes
        from slot in (Biped.Slot[])[Biped.Slot.Armor, Biped.Slot.Helmet, Biped.Slot.Weapon]
        from tier in Enumerable.Range(1, 3)
        select Frames(
            $"{hero.Kind}_{slot.ToString().ToLowerInvariant()}_{tier}",
            Room,
            HeroSize,
            pose => Biped.Overlay(hero.Dress(pose, Grey, tier), pose, slot)
        );

    // One seed for all frames, or fur and wool would crawl.
    private static IEnumerable<SpriteArt> Frames(string name, Frame frame, double size, Func<Pose, Drawing> draw) =>
        Pose.All.Select(pose => new SpriteArt(
            $"figures/{name}/{pose.Name}",
            frame,
            () => Seeded(1, () => draw(pose)),
            size * BattleArt.Scale
        )
        {
            PixelsPerUnit = BattleArt.PixelsPerUnit,
        });
}
