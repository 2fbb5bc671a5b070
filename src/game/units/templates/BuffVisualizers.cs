using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>What a building wears while a bought buff lasts: a glowing ring and the buff's sign.</summary>
public static class BuffVisualizers
{
    public static Template<BuffVisualizer> For(BuffType type) => new(() => Build(type));

    private static BuildingBuffVisualizer Build(BuffType type)
    {
        // A building can hold a defence buff and one other, so the two signs stand apart.
        var isDefence = type == BuffType.Defence;
        var color = Color.Hex(
            isDefence ? "#8fd8ff"
            : type == BuffType.AttackSpeed ? "#ff9a3c"
            : "#ffe36b"
        );
        var root = new SceneObject($"{type}Buff");
        var ring = root.AddGroundMark("Ring", "battle/fx_rune", isDefence ? 3.3f : 2.9f, color).Object;
        ring.Add<ColorSpriteAdapter>();

        var sign = root.AddPivot("Sign", isDefence ? 1.9f : 0.6f, 3.5f);
        sign.AddPicture("Glow", "battle/fx_glow", SortingLayer.FX, width: 2.4f).Color = color;
        sign.AddPicture(
            "Icon",
            $"icons/buff_{type.ToString().ToLowerInvariant()}",
            SortingLayer.UI,
            IconOrder,
            width: 1.2f
        );
        sign.AddBobbing(height: 0.3f, seconds: 0.7f);
        return root.Add(
            new BuildingBuffVisualizer
            {
                _flashingRenderer = ring.Add(new FlashingRenderer { flashingColor = color.WithAlpha(0) }),
                _disappearFX = EffectTemplates.Of(EffectKind.Sparks),
            }
        );
    }
}
