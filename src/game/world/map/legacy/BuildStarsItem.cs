namespace Hexhold.WorldMap;

/// <summary>One star of <see cref="BuildStars"/>.</summary>
public sealed class BuildStarsItem : Component
{
    internal Sprite _backStar = null!;
    internal List<Sprite> _tierStars = [];

    public void SetData(int tier, bool show) =>
        Object.Require<SpriteRenderer>().Sprite = show ? _tierStars[tier] : _backStar;
}
