/*
 * Builds a hero's figure from one image per layer, choosing each sprite by hero type, layer and
 * the tier of the item worn, then sets it swaying in an endless tween.
 */
namespace Hexhold.Items;

/// <summary>A hero at full length, in layers that show what is worn.</summary>
public static class HeroFigureView
{
    public static void AddTo(RectObject parent, Hero hero)
    {
        var heroType = hero.heroBase.heroType;
        // An archer has his weapon layer read from the left hand slot, the other types from the
        // right.
        var (weaponSlot, offhandSlot) =
            heroType == HeroType.Archer
                ? (SlotType.LeftHand, SlotType.RightHand)
                : (SlotType.RightHand, SlotType.LeftHand);
        var figure = parent.AddRect(heroType.ToString()).Sized(0, 0);
        foreach (
            var (layer, slot) in (ReadOnlySpan<(string, SlotType)>)
                [("body", SlotType.Chest), ("head", SlotType.Head), ("offhand", offhandSlot), ("weapon", weaponSlot)]
        )
        {
            // An empty slot counts as tier 0, so a bareheaded archer needs the sprite
            // "heroes/archer_head_0".
            var tier = hero.GetItemBySlot(slot)?.itemInfo.tier ?? 0;
            var sprite = Sprites.Get($"heroes/{heroType.ToString().ToLowerInvariant()}_{layer}_{tier}");
            figure.AddImage(layer, sprite).Pivoted(sprite.Pivot.X, sprite.Pivot.Y);
        }
        figure
            .TweenScale(new Vector3(1.004f, 1.012f, 1), 1.6f)
            .SetEase(Ease.InOutSine)
            .SetLoops(-1, LoopType.Yoyo)
            .SetUnscaled();
    }
}
