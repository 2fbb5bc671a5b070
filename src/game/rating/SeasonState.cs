namespace Hexhold.Rating;

/// <summary>Where the backend's clock stands in the season that it last reported.</summary>
public enum SeasonState
{
    Unknown = 0,
    Finished = 1,
    Open = 2,
    NotStarted = 3,
}
