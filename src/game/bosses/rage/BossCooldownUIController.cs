namespace Hexhold.Bosses;

/// <summary>The panel of a boss's attacks, with one indicator a cooldown.</summary>
public sealed class BossCooldownUIController : Component
{
    internal CooldownUIBlackboard _cooldownUIBlackboard = null!;

    /// <summary>Shows how full the rage is.</summary>
    internal Image? _rageFill;

    public static BossCooldownUIController Create(
        Template<BossCooldownUIController> template,
        IBlackBoard<Cooldown> cooldowns,
        BossRage bossRage,
        SceneObject? parent
    )
    {
        var controller = template.Instantiate(parent);
        controller.Init(cooldowns, bossRage);
        return controller;
    }

    public void Init(IBlackBoard<Cooldown> cooldowns, BossRage bossRage)
    {
        foreach (var (key, indicator) in _cooldownUIBlackboard)
            indicator.Init(bossRage, cooldowns.Get(key));
        bossRage.rage.Subscribe(rage => _rageFill?.FillAmount = rage / BossRage.FullRage).AddTo(this);
    }
}
