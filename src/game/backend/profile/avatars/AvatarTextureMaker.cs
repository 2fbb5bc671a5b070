/*
 * Renders a leader's badge into a sprite for each mission and emits it with the mission's index.
 * AddModel picks the leader, LoadAvatar finds the avatar's id, SetAvatar puts the picture on the
 * player's row, and UpdateTexture draws the badge. One badge and one camera serve all missions, so
 * the badge is filled and rendered for one leader at a time.
 */
namespace Hexhold.Backend;

/// <summary>Pictures the leaders of missions for the campaign map.</summary>
public sealed class AvatarTextureMaker : CameraTextureMaker<AvatarLeaderModel>
{
    private const int AvatarTextParts = 3;
    private const int BlockWidth = 180;
    private const int BlockHeight = 159;
    private const int BlocksPerSide = 7;

    internal MapRatingView _ratingView = null!;

    /// <summary>
    /// Null until OnCreate has run, and replaced if another maker is created later.
    /// </summary>
    public static AvatarTextureMaker? Instance { get; private set; }

    /// <summary>Builds the badge and its camera on a layer of their own.</summary>
    public static AvatarTextureMaker AddTo(SceneObject parent, int layer)
    {
        var root = parent.AddChild(new SceneObject("Leaders") { Layer = layer });
        // An orthographic size is half the height in view, so 159 / 200 = 0.795 takes in 1.59
        // units. The mask lets the camera see only the badge's layer.
        var camera = new Camera
        {
            Orthographic = true,
            OrthographicSize = BlockHeight / 200f,
            CullingMask = 1 << layer,
        };
        return root.Add(
            new AvatarTextureMaker
            {
                _ratingView = MapRatingView.AddTo(root),
                renderCamera = root.AddChild("Camera").Add(camera),
            }
        );
    }

    /// <summary>The avatar in another player's "address&amp;avatar&amp;frame"; null when the text has another form.</summary>
    public static int? AvatarIdOf(string? avatarUrl)
    {
        if (string.IsNullOrEmpty(avatarUrl))
            return ItemIds.FirstAvatar;
        // For example "a&2003&3001" gives 2003, "a&x&3001" gives the first avatar because x is no
        // number, and "a&2003" gives null because it has two parts.
        var parts = avatarUrl.Split('&');
        return parts.Length != AvatarTextParts ? null
            : int.TryParse(parts[1], out var id) ? id
            : ItemIds.FirstAvatar;
    }

    /// <summary>The leader is the first with the best score, or the player if that score is theirs too.</summary>
    public void AddModel(LeaderboardModel leaderboard, int missionIndex)
    {
        // False sorts before true, so IsMe decides only between equal scores. A missing or empty
        // board leaves the mission without a picture.
        if (leaderboard.Value?.MaxBy(row => (row.Scores, row.IsMe)) is { } leader)
            LoadAvatar(leader, missionIndex);
    }

    public void LoadAvatar(RatedPlayerModel player, int missionIndex)
    {
        var avatarId = player.IsMe
            ? CoreManager.Instance.ServerManager.ProfileController.Model.AvatarId.Value
            : AvatarIdOf(player.AvatarUrl);
        // A null id still gives the row the default picture, but no badge is rendered and nothing
        // is emitted for the mission.
        SetAvatar(player, avatarId ?? ItemIds.FirstAvatar);
        if (avatarId is not null)
            UpdateTexture(player, missionIndex);
    }

    public void SetAvatar(RatedPlayerModel player, int avatarId) =>
        player.Avatar = UIPlayerAvatar.IconOf(avatarId, ItemIds.FirstAvatar);

    public void UpdateTexture(RatedPlayerModel player, int missionIndex)
    {
        // The badge is active only while its picture is taken, and it must be filled before the
        // render.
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
        // Keeps the badge and its camera far from the scene's origin. The camera stays disabled,
        // and UpdateTexture asks for each picture itself.
        Position = new Vector3(-1000, -1000, 0);
        renderCamera.Enabled = false;
        Init(BlockWidth, BlockHeight, BlocksPerSide, BlocksPerSide);
    }
}
