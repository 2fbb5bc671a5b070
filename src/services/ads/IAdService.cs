namespace Hexhold.Services;

/// <summary>Shows rewarded videos.</summary>
public interface IAdService
{
    void Initialize(string gameId, bool isTestMode);
    bool IsReady(string placementId);
    void Show(string placementId);
    void AddListener(IAdListener listener);
    void RemoveListener(IAdListener listener);
}
