/*
 * Builds the hero models for the world map and the battlefield, and the overlays for worn
 * equipment. World wraps its scene-building code in a Template, while AddToBattleFigure hangs a
 * model under an animator that already exists. Both go through AddBody, which makes the sprite
 * body with its pivots, and then give the resulting ModelAnimator to their own character animator.
 * KindOf supplies the name by which the body finds its sheet.
 */
namespace Hexhold.Animation;

/// <summary>The heroes' models, for the battlefield and for the world map, and the equipment that they can wear.</summary>
public static class HeroModels
{
    private const int PaintedTiers = 3;
    private const float WorldScale = 1.65f;

    /// <summary>
    /// A type without an arm of its own gets the warrior's look instead of an error.
    /// </summary>
    public static string KindOf(HeroType type) =>
        type switch
        {
            HeroType.Archer => "hero_archer",
            HeroType.Necromancer => "hero_necromancer",
            _ => "hero_warrior",
        };

    /// <summary>The look of an item, or null for things too small to see. An item id's last digit is its tier.</summary>
    public static Template? Equipment(HeroEquipmentType kind, int itemBaseId)
    {
        // The weapon arm is a range, so it depends on the enum's order: a kind placed between
        // OneHandedSword and Staff becomes a weapon.
        var layer = kind switch
        {
            >= HeroEquipmentType.OneHandedSword and <= HeroEquipmentType.Staff => "weapon",
            HeroEquipmentType.Helmet or HeroEquipmentType.Diadem => "helmet",
            HeroEquipmentType.Armor or HeroEquipmentType.Cloak or HeroEquipmentType.Mantle => "armor",
            _ => null,
        };
        // An item id ending in 4 is clamped to 3 and gives "weapon_3", and one ending in 0 gives
        // "weapon_1". Without a layer the string is meaningless, but the null check below discards
        // it.
        var piece = $"{layer}_{Math.Clamp(itemBaseId % 10, 1, PaintedTiers)}";
        return layer == null
            ? null
            : new Template<EquipmentOverlay>(() => new SceneObject(piece).Add(new EquipmentOverlay(piece)));
    }

    /// <summary>A model that stands upright on the map and faces where its parent does.</summary>
    public static Template<CharacterAnimatorWorld> World(HeroType type) =>
        new(() =>
        {
            var root = new SceneObject("Model") { LocalScale = new(WorldScale) };
            var shadow = root.AddChild("Shadow").AddChild("Blot");
            shadow.LocalEulerAngles = new(90, 0, 0);
            shadow.LocalScale = new(0.8f, 1.6f, 1);
            shadow.Add(
                new SpriteRenderer { Sprite = Sprites.Get("world/shadow"), SortingLayer = SortingLayer.Shadows }
            );
            // The model root is its own heading here, so the body faces wherever the root is
            // turned.
            var body = AddBody(root, type, heading: root);
            body.Body.Billboard = true;
            return root.Add(new CharacterAnimatorWorld { _heroType = type, _baseAnimator = body });
        });

    internal static void AddToBattleFigure(AtlasAnimator animator, HeroType type)
    {
        var root = animator.Object.AddChild("Model");
        // In battle the heading is a separate child, so it can turn without turning the root that
        // carries the body.
        var body = AddBody(root, type, heading: root.AddChild("Heading"));
        animator.characterAnimator = root.Add(new CharacterAnimatorCombat { _heroType = type, _baseAnimator = body });
        animator.Require<FigureSkin>().Model = body;
        root.Add(new BattleModelLink(animator, body));
    }

    private static ModelAnimator AddBody(SceneObject root, HeroType type, SceneObject heading)
    {
        var body = root.AddChild("Body");
        string[] pivots =
        [
            ModelParameters.FeetPivot,
            ModelParameters.ChestPivot,
            ModelParameters.HeadPivot,
            ModelParameters.LeftHandPivot,
            ModelParameters.RightHandPivot,
        ];
        // The pivots are empty children, found by name, and are in place before the ModelAnimator
        // is added.
        foreach (var pivot in pivots)
            body.AddChild(pivot);
        return body.Add(
            new ModelAnimator
            {
                Kind = KindOf(type),
                Heading = heading,
                Body = body.Add<SpriteRenderer>(),
                Sheet = FigureSheet.Of(KindOf(type), Player.Player1),
            }
        );
    }
}
