namespace Hexhold.Backend;

/// <summary>Pictures the leaders of missions for the campaign map, which is still to come.</summary>
public sealed class AvatarTextureMaker : CameraTextureMaker<AvatarLeaderModel>
{
    private const int AvatarTextParts = 3;

    internal MapRatingView _ratingView = null!;

    public static AvatarTextureMaker? Instance { get; private set; }

    /// <summary>The avatar in another player's "address&amp;avatar&amp;frame"; null when the text has another form.</summary>
    public static int? AvatarIdOf(string avatarUrl)
    {
        if (avatarUrl.Length == 0)
            return ItemIds.FirstAvatar;
        var parts = avatarUrl.Split('&');
        return parts.Length != AvatarTextParts ? null
            : int.TryParse(parts[1], out var id) ? id
            : ItemIds.FirstAvatar;
    }

    /// <summary>The leader is the first with the best score, or the player if that score is theirs too.</summary>
    public void AddModel(IReadOnlyList<PlayerRatingModel> leaderboard, int missionIndex)
    {
        if (leaderboard.MaxBy(row => (row.Score, row.IsMe)) is { } leader)
            LoadAvatar(leader, missionIndex);
    }

    public void LoadAvatar(PlayerRatingModel player, int missionIndex)
    {
        var avatarId = player.IsMe
            ? CoreManager.Instance.ServerManager.ProfileController.Model.AvatarId.Value
            : AvatarIdOf(player.AvatarUrl);
        SetAvatar(player, avatarId ?? ItemIds.FirstAvatar);
        if (avatarId is not null)
            UpdateTexture(player, missionIndex);
    }

    public void SetAvatar(PlayerRatingModel player, int avatarId) =>
        player.Avatar = UIPlayerAvatar.IconOf(avatarId, ItemIds.FirstAvatar);

    public void UpdateTexture(PlayerRatingModel player, int missionIndex)
    {
        _ratingView.Object.SetActive(true);
        _ratingView.Init(player);
        RenderImageAndAddToTexture(missionIndex);
        Emit(new AvatarLeaderModel(GetSprite(missionIndex), missionIndex));
        _ratingView.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        Instance = this;
        _ratingView.Object.SetActive(false);
        Position = new Vector3(-1000, -1000, 0);
    }
}
