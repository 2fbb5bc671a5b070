/*
 * Collects the templates of the rating popups into one list, which is built once, when the class
 * is first used.
 */
namespace Hexhold.Rating;

/// <summary>The popups of rating fights.</summary>
public static class RatingPopups
{
    public static IReadOnlyList<Template> Templates { get; } =
    [
        PopupRatingFights.Template,
        PopupRatingReward.Template,
        PopupRatingMatchMaking.Template,
        PopupRatingFightCountdown.Template,
        PopupRatingFightEnd.Template,
        PopupOptionsRatingBattle.Template,
    ];
}
