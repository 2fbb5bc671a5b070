namespace Hexhold.Bosses;

/// <summary>An attack's icon under a shadow that shrinks as the cooldown runs out; in rage it burns instead.</summary>
public sealed class BossCooldownUI : Component
{
    internal Image _shadowImage = null!;

    /// <summary>The effect that is shown in rage.</summary>
    internal SceneObject _rageParticles = null!;

    private BossRage _bossRage = null!;
    private Cooldown _attackCooldown = null!;

    public void Init(BossRage bossRage, Cooldown cooldown)
    {
        _bossRage = bossRage;
        _attackCooldown = cooldown;
        bossRage.rageMode.Subscribe(_rageParticles.SetActive).AddTo(this);
        Streams.EveryUpdate.Subscribe(_ => OnUpdate()).AddTo(this);
    }

    public void OnUpdate() =>
        _shadowImage.FillAmount = _bossRage.IsInRageMode()
            ? 0
            : Maths.InverseLerp(0, _attackCooldown.GetCooldownTime(), _attackCooldown.GetRemainTime());
}
