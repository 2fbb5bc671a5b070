namespace Hexhold.Bosses;

/// <summary>A view that is there only while the boss rages.</summary>
public sealed class RageUI : Component
{
    internal FadeDecorator _fadeDecorator = null!;
    internal BossRage _bossRage = null!;

    protected override void OnCreate() => _bossRage.rageMode.Subscribe(Show).AddTo(this);

    // The decorator fades its cover: "out" reveals the view and "in" hides it.
    private void Show(bool isRaging)
    {
        if (isRaging)
            _fadeDecorator.FadeOut();
        else
            _fadeDecorator.FadeIn();
    }
}
