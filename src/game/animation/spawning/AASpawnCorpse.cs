/*
 * Copies pose, sprite and flip from the spawner's main renderer on `Play`, failing the spawn if
 * there is none, then lowers the alpha towards the end of the life that the base class times.
 */
namespace Hexhold.Animation;

/// <summary>The last frame of its spawner's sprite, left lying and fading out.</summary>
public sealed class AASpawnCorpse : AASpawnedObject
{
    private const int OrdersPerUnit = 1000;

    internal SpriteRenderer _sprite = null!;
    internal float _fadeTime;

    private int _intFadeStartTime;

    public override bool Play()
    {
        if (_spawner?.sceneObject.Get<AASprite>()?.MainRend is not { } source || !base.Play())
            return false;
        Position = source.Position;
        Object.LocalScale = source.Object.WorldScale;
        _sprite.Sprite = source.Sprite;
        _sprite.FlipX = source.FlipX;
        // Y 2.5 gives -2500, which sorts behind Y 1.5 at -1500.
        _sprite.SortingOrder = -(int)(Position.Y * OrdersPerUnit);
        _sprite.Color = Color.White;
        // A life of 1000 and a fade of 300 start at 700; alpha is 0.5 at 850.
        _intFadeStartTime = Math.Max(0, _intLifeTime - AATime.ToInt(_fadeTime));
        return true;
    }

    protected override void UpdateDerived()
    {
        if (Time > _intFadeStartTime)
            _sprite.Color = Color.White.WithAlpha(1 - Maths.InverseLerp(_intFadeStartTime, _intLifeTime, Time));
    }
}
