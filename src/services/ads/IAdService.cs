namespace Hexhold.Services;

/// <summary>Shows rewarded videos.</summary>
public interface IAdService
{
    void Initialize(string gameId, bool isTestMode);
    bool IsReady(string placementId);

    /// <summary>How long the placement still rests after its last video.</summary>
    TimeSpan GetRestLeft(string placementId);

    void Show(string placementId);
    void AddListener(IAdListener listener);
    void RemoveListener(IAdListener listener);
}
