namespace Hexhold.Services;

/// <summary>One season of the local ladder. All later ones follow from it.</summary>
internal sealed record RatingSeason(int Number, DateTime Start)
{
    private static TimeSpan Period =>
        RatingRules.SeasonLength + TimeSpan.FromMinutes(RatingRules.MinutesBetweenSeasons);

    public DateTime End => Start + RatingRules.SeasonLength;

    /// <summary>The season to report at a time. A clock set back starts this one over, so the number never falls.</summary>
    public RatingSeason At(DateTime now)
    {
        var sinceAnnounced = now - Start + RatingRules.Announcement;
        if (sinceAnnounced < TimeSpan.Zero)
            return this with { Start = now };
        var passed = (int)(sinceAnnounced.Ticks / Period.Ticks);
        return new(Number + passed, Start.AddTicks(passed * Period.Ticks));
    }

    public bool AcceptsResults(int seasonNumber, DateTime now) =>
        seasonNumber == Number && now >= Start && now < End.AddMinutes(RatingRules.MinutesToAcceptResult);
}
