namespace Hexhold.Rating;

/// <summary>The name and looks that the divisions of a league share.</summary>
public sealed class RatingLeagueBaseObject
{
    public string leagueNameKey = "";
    public Sprite? leagueIcon;
    public Color leagueTextColor = Color.White;
    public Color divisionTextColor = Color.White;
    public Template<FadeDecorator> fxLeagueIconShine = null!;
}
