namespace Hexhold.Bosses;

/// <summary>The panel of a boss's attacks, with one indicator a cooldown.</summary>
public sealed partial class BossCooldownUIController : Component
{
    internal CooldownUIBlackboard _cooldownUIBlackboard = null!;

    /// <summary>Shows how full the rage is.</summary>
    internal Image? _rageFill;
    internal float _height;

    private SceneObject? _boss;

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
        _boss = bossRage.Object;
    }

    protected override void LateUpdate()
    {
        if (!_boss.IsAlive())
            return;
        Position = _boss.Position + new Vector3(0, _height, 0);
        // The panel must not give away a boss that the fog hides.
        Object.LocalScale = _boss.Layer == Camera.HiddenLayer ? Vector3.Zero : Vector3.One;
    }
}
