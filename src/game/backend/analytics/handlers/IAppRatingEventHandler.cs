namespace Hexhold.Backend;

/// <summary>Hears of the player rating the game.</summary>
public interface IAppRatingEventHandler
{
    void AppRatingEvent(int stars, string? comment = null);
}
