namespace Hexhold.Services;

/// <summary>Hears of rewarded videos, whatever their placement.</summary>
public interface IAdListener
{
    void OnAdReady(string placementId) { }
    void OnAdStarted(string placementId) { }
    void OnAdFinished(string placementId, ShowResult result);
    void OnAdError(string message) { }
}
