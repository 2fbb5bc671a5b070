/*
 * Passes each call on to a list of listeners while being a listener itself, so one observer can be
 * registered in another. A listener is held once, and an exception from one keeps the event from
 * those after it. An event added to the interface needs a method here as well, or its empty
 * default would swallow the call.
 */
namespace Hexhold.BattleCore;

/// <summary>Forwards each battle event to its listeners in order, including one that joins during the delivery.</summary>
public sealed class BattleEventsObserver(params IBattleEventListener[] listeners) : IBattleEventListener
{
    /// <summary>
    /// The initialiser reads the constructor parameter of the same name, while the methods below
    /// use this field.
    /// </summary>
    private readonly List<IBattleEventListener> listeners = [.. listeners.Distinct()];

    public void AddListener(IBattleEventListener listener)
    {
        if (listener == null)
            throw new ArgumentException("Listener can't be null");
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public void RemoveListener(IBattleEventListener listener) => listeners.Remove(listener);

    public void OnBuildingSelected(BuildingPresenterProxy building, Player actor)
    {
        // The index loop reads Count again at each step; a foreach would throw once a listener
        // joined during the delivery.
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnBuildingSelected(building, actor);
    }

    public void OnBuildingCreatedSquad(SquadPresenter squad)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnBuildingCreatedSquad(squad);
        // The global event goes out after the listeners, so its subscribers see the squad once
        // those have reacted.
        BattleEvents.BattleBuildingCreatedSquad.Send(squad);
    }

    public void OnBuildingOwnerChanged(BuildingPresenterProxy building, Player newOwner)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnBuildingOwnerChanged(building, newOwner);
    }

    public void OnBuildingDestroyedByPlayer(BuildType buildType, Player player)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnBuildingDestroyedByPlayer(buildType, player);
    }

    public void OnBuildingCreationStarted(BuildType buildType, Player player)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnBuildingCreationStarted(buildType, player);
    }

    public void OnAbilityUsing(AbilityType ability, Player actor)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnAbilityUsing(ability, actor);
    }

    public void OnPlayerAction(Player player)
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnPlayerAction(player);
    }

    public void OnHeroSwiped()
    {
        for (var i = 0; i < listeners.Count; i++)
            listeners[i].OnHeroSwiped();
    }
}
