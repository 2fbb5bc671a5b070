/*
 * Fills the hero's plate from a squad, choosing between the unit row and a call to recruit.
 */
namespace Hexhold.WorldScreens;

/// <summary>A hero with his power and the squads he leads.</summary>
public sealed partial class UIPanelHexHero : Component
{
    private Label _heroName = null!;
    private UIHeroAvatar _heroAvatar = null!;
    private Label _labelPower = null!;
    private Label _labelSquadSize = null!;
    private SceneObject _noSquads = null!;
    private UIListUnits _listUnits = null!;

    public void Init(Squad squad)
    {
        // The squad must have a hero.
        var hero = squad.hero!;
        _heroName.Text = hero.heroBase.info.name;
        _heroAvatar.Init(hero);
        _labelPower.Text = Numerals.Of(hero.GetPower());
        _listUnits.Init(squad);
        // One kind alone must fill a squad: with size 10, amounts 7 and 8 do not count, while 12
        // does.
        var hasSquads = squad.units.Exists(unit => unit.amount >= squad.SquadSize);
        _listUnits.Object.SetActive(hasSquads);
        _noSquads.SetActive(!hasSquads);
        _labelSquadSize.Text = hasSquads
            ? Texts.Format("Map.Hero.SquadSize", squad.SquadSize)
            : Texts.Get("Map.Hero.Recruit");
    }
}
