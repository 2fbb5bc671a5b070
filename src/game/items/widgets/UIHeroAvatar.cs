/*
 * Init copies a hero's portrait and level into the widgets and keeps no link to him, so a new
 * level shows only after another call.
 */
namespace Hexhold.Items;

/// <summary>A hero's portrait with his level.</summary>
public sealed partial class UIHeroAvatar : Component
{
    private Image _avatar = null!;
    private Label _labelLevel = null!;

    public void Init(Hero hero)
    {
        _avatar.Sprite = hero.heroBase.info.avatar;
        _labelLevel.Text = Numerals.Of(hero.level);
    }
}
