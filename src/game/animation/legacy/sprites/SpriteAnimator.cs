namespace Hexhold.Animation;

/// <summary>A looping flip-book for a decorative sprite.</summary>
public sealed class SpriteAnimator : Component
{
    /// <summary>Frames a second.</summary>
    internal float _speed = 1;
    internal List<Sprite> _sprites = [];

    private SpriteRenderer? _spriteRenderer;
    private int _index;
    private float _timer;

    protected override void OnCreate() => _spriteRenderer = Get<SpriteRenderer>();

    protected override void LateUpdate()
    {
        if (_spriteRenderer == null || _speed <= 0 || _sprites.Count == 0)
            return;
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _index = (_index + 1) % _sprites.Count;
        _timer = 1 / _speed;
        _spriteRenderer.Sprite = _sprites[_index];
    }
}
