namespace Hexhold.Backend;

/// <summary>A player as others see them. A value given to the constructor is shared, not copied.</summary>
public sealed class ProfileModel(
    ObservableValue<string>? username = null,
    ObservableValue<Sprite?>? avatar = null,
    ObservableValue<int>? avatarId = null,
    ObservableValue<int>? frameId = null,
    ObservableValue<SafeInt32>? ratingPoints = null
)
{
    public ObservableValue<string> Username { get; } = username ?? new("");

    /// <summary>The picture from the social network, if any.</summary>
    public ObservableValue<Sprite?> Avatar { get; } = avatar ?? new();

    public ObservableValue<int> AvatarId { get; } = avatarId ?? new();
    public ObservableValue<int> FrameId { get; } = frameId ?? new();
    public ObservableValue<SafeInt32> RatingPoints { get; } = ratingPoints ?? new();
}
