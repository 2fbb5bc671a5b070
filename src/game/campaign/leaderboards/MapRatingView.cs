/*
 * Builds a badge with three frames, of which Init shows exactly one: the player's own, a friend's,
 * or the empty one. AddTo creates the parts once, and Init may then be called again whenever the
 * leader changes. The two avatar renderers are children of their frames, so switching a frame also
 * switches its picture.
 */
namespace Hexhold.Campaigns;

/// <summary>The badge of a mission's leader, which is pictured for the campaign map.</summary>
public sealed class MapRatingView : Component
{
    private readonly Vector3 _offset = new(0, 0.1f, 0);
    private readonly float _targetHeight = 1.16f;

    private SceneObject _frameFriend = null!;
    private SceneObject _frameYour = null!;
    private SceneObject _frameEmpty = null!;
    private SpriteRenderer _avatarFriend = null!;
    private SpriteRenderer _avatarYour = null!;
    private Sprite _defaultAvatar = null!;

    public static MapRatingView AddTo(SceneObject parent)
    {
        var root = parent.AddChild("Badge");
        SceneObject Frame(string name) =>
            root.AddChild(name)
                .Add(new SpriteRenderer { Sprite = Sprites.Get($"stencils/badge_{name}"), SortingOrder = 1 })
                .Object;

        var (friend, your) = (Frame("friend"), Frame("your"));
        return root.Add(
            new MapRatingView
            {
                _frameFriend = friend,
                _frameYour = your,
                _frameEmpty = Frame("empty"),
                _avatarFriend = friend.AddChild("Avatar").Add<SpriteRenderer>(),
                _avatarYour = your.AddChild("Avatar").Add<SpriteRenderer>(),
                _defaultAvatar = Sprites.Get($"portraits/avatar_{ItemIds.FirstAvatar}"),
            }
        );
    }

    public void Init(RatedPlayerModel? ratedPlayerModel)
    {
        // A leader with no points counts as no leader, so a board of zeros shows the empty frame.
        var leader = ratedPlayerModel is { Scores: > 0 } ? ratedPlayerModel : null;
        _frameEmpty.SetActive(leader is null);
        _frameYour.SetActive(leader is { IsMe: true });
        _frameFriend.SetActive(leader is { IsMe: false });
        if (leader is null)
            return;
        var avatar = leader.IsMe ? _avatarYour : _avatarFriend;
        // Must come before ChangeSpriteSize, which measures the sprite set here.
        avatar.Sprite = leader.Avatar ?? _defaultAvatar;
        ChangeSpriteSize(avatar, _targetHeight);
    }

    public void ChangeSpriteSize(SpriteRenderer renderer, float height)
    {
        // Brings pictures of differing size to one height: a sprite 2.32 high gets a scale of 1.16
        // / 2.32 = 0.5. The renderer must have a sprite.
        renderer.Object.LocalScale = new Vector3(height / renderer.Sprite!.WorldSize.Y);
        renderer.Object.LocalPosition = _offset;
    }
}
