namespace Hexhold.Storage;

/// <summary>A summary of one progress, for a choice between two.</summary>
public sealed record ProgressChoiceData(ProfileModel ProfileModel, int PlayerLevel, int Coins, bool VIP)
{
    /// <summary>The name is left out, and rating points count only by their league.</summary>
    private (object? League, int Avatar, int Frame, int Level, int Coins, bool Vip) Essence =>
        (
            DataManager.GetLeagueFromPoints(ProfileModel.RatingPoints.Value),
            ProfileModel.AvatarId.Value,
            ProfileModel.FrameId.Value,
            PlayerLevel,
            Coins,
            VIP
        );

    public bool Equals(ProgressChoiceData? other) => other is not null && Essence.Equals(other.Essence);

    public override int GetHashCode() => Essence.GetHashCode();
}
