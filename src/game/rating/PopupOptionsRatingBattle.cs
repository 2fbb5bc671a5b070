namespace Hexhold.Rating;

/// <summary>The pause menu of a rating fight.</summary>
public sealed class PopupOptionsRatingBattle : PopupOptionsBattle
{
    public static new readonly Template<PopupOptionsRatingBattle> Template = new(Build<PopupOptionsRatingBattle>);
}
