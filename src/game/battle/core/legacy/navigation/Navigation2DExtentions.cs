namespace Hexhold.BattleCore;

/// <summary>An agent's own path as a stream.</summary>
public static class Navigation2DExtentions
{
    /// <summary>Sends the agent to the destination and yields its path once that is planned.</summary>
    public static Observable<NavMeshPath2D?> CalculatePath(this NavMeshAgent2D agent, Vector2 destination) =>
        Observable.Defer(() =>
        {
            agent.SetDestination(destination);
            return Streams
                .EveryUpdate.Prepend(Nothing.Default)
                .Where(_ => !agent.pathPending)
                .Take(1)
                .Select(_ => agent.path);
        });
}
