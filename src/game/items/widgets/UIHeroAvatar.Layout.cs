/*
 * Builds picture, rim and level badge as shares of one size, then adds the component with its
 * picture and label already assigned, as Init needs them. At size 100 the picture measures 84 and
 * the badge 44.
 */
namespace Hexhold.Items;

public sealed partial class UIHeroAvatar
{
    /// <summary>Fills a round face of the given size.</summary>
    public static UIHeroAvatar AddTo(RectObject parent, float size)
    {
        var root = parent.AddRect("Portrait").Sized(size, size);
        var avatar = root.AddIcon("Picture", null, size * 0.84f).At(0, size * 0.015f);
        root.AddImage("Rim", "ui/round_rim").Stretch();
        var badge = root.AddPanel("Badge", "ui/badge_level", size * 0.44f, size * 0.44f)
            .At(size * 0.36f, -size * 0.34f);
        var level = badge.AddValue("Level", "", TextStyle.Light with { Size = size * 0.18f }, size * 0.3f);
        return root.Add(new UIHeroAvatar { _avatar = avatar, _labelLevel = level });
    }
}
