namespace Hexhold.BattleCore;

/// <summary>Hears what happens in a battle. A listener implements only the events it cares about.</summary>
public interface IBattleEventListener
{
    void OnBuildingSelected(BuildingPresenterProxy building, Player actor) { }

    void OnBuildingCreatedSquad(SquadPresenter squad) { }

    void OnBuildingOwnerChanged(BuildingPresenterProxy building, Player newOwner) { }

    void OnBuildingDestroyedByPlayer(BuildType buildType, Player player) { }

    void OnBuildingCreationStarted(BuildType buildType, Player player) { }

    void OnAbilityUsing(AbilityType ability, Player actor) { }

    void OnPlayerAction(Player player) { }

    void OnHeroSwiped() { }
}
