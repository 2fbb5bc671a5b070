/*
 * Builds a round button whose own icon serves as the lock, and lays the hero's picture and rim on
 * its face. The button is made without a handler because the component needs it first; SelectHero
 * is attached once both exist.
 */
namespace Hexhold.Items;

public sealed partial class UIHeroButton
{
    public static UIHeroButton AddTo(RectObject parent, string name, float size)
    {
        var button = parent.AddRoundButton(name, "icons/lock", null, size);
        var hero = button.Object.Add(
            new UIHeroButton
            {
                _button = button,
                _lockedShield = button.Icon.Object,
                _avatar = button.Face.AddIcon("Picture", null, size * 0.84f),
            }
        );
        button.Face.AddImage("Rim", "ui/round_rim").Stretch();
        button.Clicked += hero.SelectHero;
        return hero;
    }
}
