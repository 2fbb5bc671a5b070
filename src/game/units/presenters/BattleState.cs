/*
 * Holds plain public lists in order of insertion and raises no events, so whoever adds an entry
 * must also take it out when it leaves play.
 */
namespace Hexhold.Units;

/// <summary>Who is on the field now: what input, abilities and the computer look through.</summary>
public sealed class BattleState
{
    public List<SquadPresenter> SquadsOnField { get; } = [];
    public List<ClickableUnit> ClickableUnits { get; } = [];
    public List<BuildingPresenterProxy> Buildings { get; } = [];
    public List<HeroPresenter> Heroes { get; } = [];

    public void RegisterBuilding(BuildingPresenterProxy proxy)
    {
        // A building that registers again keeps its one entry; the other lists make no such check.
        if (!Buildings.Contains(proxy))
            Buildings.Add(proxy);
    }

    public void RegisterSquadOnField(SquadPresenter squad) => SquadsOnField.Add(squad);

    /// <summary>
    /// Drops the first match and does nothing for a squad that is not listed.
    /// </summary>
    public void UnRegisterSquadOnField(SquadPresenter squad) => SquadsOnField.Remove(squad);

    public void RegisterClickableUnit(ClickableUnit clickable) => ClickableUnits.Add(clickable);

    public void UnRegisterClickableUnit(ClickableUnit clickable) => ClickableUnits.Remove(clickable);

    public void RegisterHero(HeroPresenter hero) => Heroes.Add(hero);

    public void UnRegisterHero(HeroPresenter hero) => Heroes.Remove(hero);
}
