/*
 * Writes the league's name by its text key, in the league's own colour, whenever UILeagueProperty
 * calls Show.
 */
namespace Hexhold.Backend;

/// <summary>A league's name in its colour.</summary>
public sealed class UILeagueName : UILeagueProperty
{
    internal Label? _leagueNameText;

    private protected override void Show(RatingLeague? league)
    {
        var text = Assigned(_leagueNameText, nameof(_leagueNameText));
        // Without a league the old key and colour stay on the hidden label.
        text.Enabled = league is not null;
        if (league is not null)
            (text.Key, text.Color) = (league.leagueBase.leagueNameKey, league.leagueBase.leagueTextColor);
    }
}
