namespace Hexhold.Backend;

/// <summary>Hears of finished rating fights.</summary>
public interface IRatingFightEventHandler
{
    void RatingFightEvent(RatingFightStats stats);
}
