namespace Hexhold.Bosses;

/// <summary>Starts a tournament that is written as a graph.</summary>
public sealed class TournamentManager(GraphTree tournament1) : Component
{
    private const int Tours = 2;

    public readonly GraphTree tournament1 = tournament1;

    public void OnStartTour() => tournament1.Run(Tours);
}
