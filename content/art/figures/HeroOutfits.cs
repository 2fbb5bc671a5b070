/*
 * Builds the Outfit of each of three heroes from a pose, a side's colour and a tier. Figures asks
 * for tier 0 in the side's colour and draws the whole figure, then for tiers 1 to 3 in grey, from
 * which Biped.Overlay takes one slot. Colours come from four-entry arrays indexed by tier, so a
 * tier outside 0 to 3 throws, while the switches leave tier 3 to their last arm. In a sum of
 * drawings the later term lies over the earlier, so the order matters.
 */
using static Hexhold.Art.Costumes;

namespace Hexhold.Art;

/// <summary>The three heroes' outfits with equipment of a tier; 0 is none. Each tier's pieces cover the plain ones.</summary>
internal static class HeroOutfits
{
    public static Outfit Warrior(Pose pose, Color side, int tier)
    {
        // The cast gives the list a type, which lets hex strings and named colours stand together
        // as Color.
        var metal = ((Color[])[Steel, Iron, "#dbe6f2", Mithril])[tier];
        var wings = Solid(
            "M-4.4 -3.6Q-13 -5 -12 -14Q-9 -12.4 -8.4 -10.6L-7.6 -12.6Q-4.4 -9 -3 -6.4Z"
                + "M5.4 -4Q12 -6 11 -13.6Q6.4 -10.6 4 -6.8Z",
            White,
            .6
        );
        // Scales above 1 make these helmets overlap the plain one when they are laid over the tier
        // 0 hero.
        var headgear = tier switch
        {
            0 => Plume(side, 1.15) + Helmet(pose, metal, Gold),
            1 => Helmet(pose, metal, Leather).Scaled(1.06)
                + Rod("M.4 -8.6V-10.6", metal, 1.2, .9)
                + When(!pose.IsBack, Rod("M3.2 -2V1.6", metal, .9, .7)),
            2 => GreatHelm(pose, metal, Gold, White),
            _ => wings + Helmet(pose, Gold, Mithril).Scaled(1.08),
        };
        // Tabard and mail exclude each other: the first is drawn at tier 0, the second at tier 1,
        // and the higher tiers show bare plate.
        var tabard = When(tier == 0, Solid("M-1.6 -18H3.4V-5L.9 -3.4L-1.6 -5Z", side, .5));
        var mail = When(tier == 1, Dashed("M-4 -17H4M-4.6 -15H4.6M-4.4 -13H4.4", Shade(Iron, .45), .6, .6, 1));
        // The sword grows by a tenth per tier, from 1.12 to 1.42 at tier 3.
        var sword = Sword(1.12 + tier * .1, tier == 0 ? null : (Color?)metal, tier == 1 ? Iron : Gold);
        return new Outfit(
            Plate(pose, metal, tier == 1 ? Leather : Gold) + tabard + mail,
            Face(pose, Skin, Ginger) + Beard(pose, Ginger),
            When(tier == 3, Glow(0, -14, 5, 15, Mithril, .8)) + sword,
            Grip.Swing
        )
        {
            Headgear = headgear,
            Shield = KiteShield(side).Scaled(1.12),
            Burden = Cape(side),
            Pauldron = ShoulderPlate(tier is 1 or 2 ? metal : Gold, 1 + tier * .08),
            Legs = Steel,
        };
    }

    public static Outfit Archer(Pose pose, Color side, int tier)
    {
        Color hair = "#b5522a";
        var cloth = ((Color[])["#c9a066", "#8d6a44", "#3f8a52", "#7fc23c"])[tier];
        // Comes first in the head's sum below, so that the face and hair cover its upper end.
        var braid = Solid("M-4 -3Q-11 -4 -9.6 3Q-9 7 -11.4 9Q-5.4 8 -4.4 1Z", hair, .6);
        var headgear = tier switch
        {
            0 => Stroke("M-5.2 -2.4Q.6 -4.6 6 -2.8", side, 1.3),
            1 => Feather(Red) + Solid("M-7.4 -1.4L-3 -8.4Q3 -9 9.4 -2.2Z", Vertical(Light(cloth), cloth), .7),
            2 => Hood(pose, cloth).Scaled(1.08),
            _ => Feather(Gold).At(-1, 1, 1.2, -14)
                + Feather(White).At(1, 0, 1.1)
                + Hood(pose, "#f2ead6").Scaled(1.08)
                + Solid("M3 -5.4Q8.6 -5.6 9 -.8L5 -2.2Z", Gold, .5),
        };
        var collar = When(
            tier > 0,
            Solid("M-5.4 -19.4H5.4L6 -15.6L3 -16.6L1 -13.8L-1.6 -16.4L-6 -15Z", Light(cloth, .2), .6)
                + Fill(Circle(1.4, -17.6, .9), tier == 1 ? Iron : Gold)
        );
        var wood = ((Color[])["#f6cf80", Wood, "#f4ecdc", Orange])[tier];
        // Set at fixed points 12 above and below the hand, outside the bow's own scale of 1.08 or
        // 1.12, so a change to that scale may call for moving them.
        var tips = When(tier > 1, Solid(Circle(-1, -12, 1.3) + Circle(-1, 12, 1.3), tier == 2 ? Gold : Red, .5));
        var bow = When(tier == 3, Glow(2, 0, 7, 15, Orange, .6)) + Bow(wood, 1 + tier * .04) + tips;
        return new Outfit(
            Tunic(pose, cloth) + collar,
            braid + Face(pose, Skin, hair) + Hair(pose, hair),
            bow,
            Grip.Shoot
        )
        {
            Headgear = headgear,
            Burden = Cape(side) + Quiver(),
            Sleeve = Plaster,
            Build = .9,
        };
    }

    public static Outfit Necromancer(Pose pose, Color side, int tier)
    {
        Color soul = "#7df08a";
        Color pallor = "#d9d2e0";
        var cloth = ((Color[])["#5c4a78", "#6d6478", "#6b35a8", "#2a2248"])[tier];
        // Head and hood are the same at each tier. A tier adds only a crown over them, which is
        // why tier 0 needs no headgear.
        var head = Face(pose, pallor, "#3a3050", "#1f9a4a") + Beard(pose, "#f0eef6", 9.5) + Hood(pose, "#4a3a66");
        var headgear = tier switch
        {
            0 => Drawing.Empty,
            1 => Crown(Iron, soul, 2),
            2 => Crown("#e4ecf8", Water, 3.4)
                + Solid("M-1.6 -11.6A3 3 0 1 0 3.4 -11.6A2.6 2.6 0 0 1 -1.6 -11.6Z", White, .5),
            _ => Crown("#3a3058", soul, 8) + Stroke("M-5.4 -3H6", Gold, .9),
        };
        // The tier 2 skull gets a copy of the pose with IsBack cleared, so it shows its face in
        // back views too.
        var top = tier switch
        {
            0 => Orb(pose, soul, 1.9),
            1 => Rod("M0 3Q-5 0 -3 -4Q0 -7 3 -4", Beam, 1.4, 1) + Orb(pose, soul, 2.1),
            2 => Orb(pose, soul, 2.2) + Skull(pose with { IsBack = false }, soul).At(0, -.5, .62),
            _ => Rod("M-1 3Q-6 -1 -3 -7M1 3Q6 -1 3 -7", Gold, 1.2, 1) + Orb(pose, "#c77dff", 3),
        };
        var staff = Staff(((Color[])[Beam, "#5a4030", Bone, "#3a3058"])[tier], top);
        return new Outfit(Robe(pose, cloth, ((Color[])[side, Leather, "#e4ecf8", Gold])[tier]), head, staff, Grip.Cast)
        {
            Headgear = headgear,
            Burden = Cape(side),
            Pauldron = When(tier > 1, ShoulderPlate(tier == 2 ? Bone : Gold)),
            Sleeve = "#5c4a78",
            Hand = pallor,
            Legs = "#3a3050",
        };
    }
}
