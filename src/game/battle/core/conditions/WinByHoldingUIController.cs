/*
 * Routes a side's score to its bar. Init maps each active side except Neutral to one of the views
 * supplied by Build and hides the rest, so it has to run before SetPoints, which throws for a side
 * without an entry.
 */
namespace Hexhold.BattleCore;

/// <summary>The bars that show how near each side is to winning by holding the castle.</summary>
public sealed partial class WinByHoldingUIController : Component
{
    private readonly Dictionary<Player, WinByHoldingPlayerUIView> _playerUiViews = [];
    private WinByHoldingPlayerUIView[] _views = [];

    public void Init(PlayerControllersRepository playerControllersRepository)
    {
        // First throws when an active side has no view.
        foreach (var player in playerControllersRepository.GetActivePlayers().Where(player => player != Player.Neutral))
            _playerUiViews[player] = _views.First(view => view.Player == player);
        foreach (var view in _views.Where(view => !_playerUiViews.ContainsKey(view.Player)))
            view.Object.SetActive(false);
    }

    public void SetPoints(Player player, int points, int pointsToWin)
    {
        if (!_playerUiViews.TryGetValue(player, out var view))
            throw new KeyNotFoundException($"There is no UI for {player}");
        view.SetPoints(points, pointsToWin);
    }
}
