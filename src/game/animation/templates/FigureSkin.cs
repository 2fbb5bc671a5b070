namespace Hexhold.Animation;

/// <summary>Keeps a figure's sprites in the colours of its side. Figures are pooled, so the side changes between lives.</summary>
public sealed class FigureSkin(string kind) : Component
{
    private readonly List<(AASprite Sprite, FigureClip Clip)> _sprites = [];
    private Player _side = Player.Player1;

    internal ModelAnimator? Model { get; set; }

    /// <summary>Gives an object the sprite component that plays one of the figure's clips.</summary>
    public AASprite AddSprite(SceneObject obj, FigureClip clip, float seconds)
    {
        obj.Add<SpriteRenderer>();
        var sprite = obj.Add(
            new AASprite
            {
                PlayTime = seconds,
                TotalDir = FigureSheet.Directions,
                TotalFrames = FigureSheet.FrameCount(clip),
                MainSprites = FigureSheet.Of(kind, _side).Table(clip),
                MainFlipX = FigureSheet.FlipTable(clip),
            }
        );
        _sprites.Add((sprite, clip));
        return sprite;
    }

    public void Wear(Player side)
    {
        if (side == _side)
            return;
        _side = side;
        var sheet = FigureSheet.Of(kind, side);
        Model?.Sheet = sheet;
        foreach (var (sprite, clip) in _sprites)
            sprite.SetSprites(sheet.Table(clip));
    }
}
