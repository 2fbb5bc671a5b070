/*
 * Draws the icon and division number of the league that UILeagueProperty hands to Show, and hides
 * both when there is none.
 */
namespace Hexhold.Backend;

/// <summary>A league's badge with the number of the division.</summary>
public sealed class UILeagueIcon : UILeagueProperty
{
    internal Image? _leagueIcon;
    internal Label? _divisionText;

    private protected override void Show(RatingLeague? league)
    {
        // Checks both parts before touching either, so a missing one throws with its name and
        // leaves the other unchanged.
        var (icon, text) = (Assigned(_leagueIcon, nameof(_leagueIcon)), Assigned(_divisionText, nameof(_divisionText)));
        icon.Enabled = text.Enabled = league is not null;
        if (league is not null)
            (icon.Sprite, text.Text, text.Color) = (
                league.leagueBase.leagueIcon,
                $"{league.divisionNumber}",
                league.leagueBase.divisionTextColor
            );
    }
}
