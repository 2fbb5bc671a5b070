namespace Hexhold.Backend;

/// <summary>The stages of showing an advertisement.</summary>
public enum AdShowActionIds
{
    None = 0,
    AdShowBegin = 1,
    AdShowEnd = 2,
    AdClicked = 3,
    AdShowSkipped = 4,
    AdShowFailed = 5,
}
