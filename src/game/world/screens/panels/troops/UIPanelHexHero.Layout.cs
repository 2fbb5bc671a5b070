/*
 * Arranges a hero's name, power, units and squad size on a plate, and ties them to a portrait that
 * the caller has already made.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelHexHero
{
    /// <summary>Fills a navy plate to the right of the hero's portrait.</summary>
    public static UIPanelHexHero AddTo(RectObject plate, UIHeroAvatar portrait)
    {
        plate.AddIcon("PowerIcon", "icons/sword", 44).At(160, 46);
        // The unit row and the NoSquads text occupy the same strip. Init shows one and hides the
        // other, so the text starts hidden.
        return plate.Add(
            new UIPanelHexHero
            {
                _heroAvatar = portrait,
                _heroName = plate.AddValue("Name", "", TextStyle.Gold, 280, Align.Left).At(-10, 46),
                _labelPower = plate.AddValue("Power", "", TextStyle.Light, 92, Align.Left).At(232, 46),
                _listUnits = UIListUnits.AddTo(plate, 6).Pivoted(0, 0.5f).At(-152, -12),
                _noSquads = plate
                    .AddText("NoSquads", "Map.Hero.NoSquads", TextStyle.Gold with { Color = Theme.Bad }, 420)
                    .At(62, -8)
                    .Hidden()
                    .Object,
                _labelSquadSize = plate
                    .AddValue("SquadSize", "", TextStyle.LightSmall with { Size = 22, Color = Theme.Mist }, 450)
                    .At(62, -55),
            }
        );
    }
}
