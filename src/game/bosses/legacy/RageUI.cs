namespace Hexhold.Bosses;

/// <summary>A view that fades away while the boss rages.</summary>
public sealed class RageUI : Component
{
    internal FadeDecorator _fadeDecorator = null!;
    internal BossRage _bossRage = null!;

    protected override void OnCreate() => _bossRage.rageMode.Subscribe(Show).AddTo(this);

    private void Show(bool isRaging)
    {
        if (isRaging)
            _fadeDecorator.FadeOut();
        else
            _fadeDecorator.FadeIn();
    }
}
