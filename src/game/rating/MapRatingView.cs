namespace Hexhold.Rating;

/// <summary>A leader's badge on the campaign map.</summary>
public sealed class MapRatingView : Component
{
    internal Image _avatar = null!;

    public void Init(PlayerRatingModel model) => _avatar.Sprite = model.Avatar;
}
