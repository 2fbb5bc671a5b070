namespace Hexhold.Animation;

/// <summary>Fades its sprites out at the end of a life that starts whenever it is enabled, and then switches itself off.</summary>
public sealed class SpriteAlphaFader : Component
{
    public SpriteRenderer[] renderers = [];

    /// <summary>While set, it does not age.</summary>
    public bool isImmortal;
    internal float _lifeTime;
    internal float _fadeTime;

    private UpdateToken _update = null!;
    private float _currentTime;

    public void SetAlpha(float alpha)
    {
        if (!IsActiveAndEnabled)
            return;
        foreach (var renderer in renderers)
            renderer.Alpha = alpha;
    }

    /// <summary>Skips ahead to the fade.</summary>
    public void TurnOffWithFade() => _currentTime = MathF.Max(_currentTime, _lifeTime - _fadeTime);

    protected override void OnCreate() => _update = BattleManager.updater.PassiveSubscribe(UpdateRank.DeadSoul, Age);

    protected override void OnEnable()
    {
        _currentTime = 0;
        SetAlpha(1);
        _update.enabled = true;
    }

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    private void Age(UpdateToken token)
    {
        if (isImmortal)
            return;
        _currentTime += token.deltaTime;
        var left = _lifeTime - _currentTime;
        if (left <= _fadeTime)
            SetAlpha(Maths.InverseLerp(0, _fadeTime, left));
        if (left < 0)
            Object.SetActive(false);
    }
}
