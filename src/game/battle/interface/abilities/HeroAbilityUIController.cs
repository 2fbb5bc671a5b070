/*
 * Gives an ability button the hero's own icon and, once a hero has been sent, drives the button's
 * shadow from that hero's remaining life. Init and SendAbility both let the base class do its work
 * and adjust the result.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// The hero's button: it has no charges, and its shadow shows how much of the hero's time has passed.
/// </summary>
public sealed class HeroAbilityUIController : AbilityUIViewController
{
    private readonly SerialDisposable _lifeTime = new();

    public override void Init(
        AbilityFactory factory,
        SceneObjectPool areaPool,
        Sprite? icon,
        Template? particleTemplate,
        BattleState state,
        ArmyConfig army
    )
    {
        base.Init(
            factory,
            areaPool,
            army.heroTTX is { } hero ? BattleIcons.Of(hero.heroType) : icon,
            particleTemplate,
            state,
            army
        );
        ShowCountBadge(false);
    }

    public override object? SendAbility(AbilitySelectionArea area, Action? onComplete = null)
    {
        var created = base.SendAbility(area, onComplete);
        if (created is not HeroPresenter { concreteModel: { } hero })
        {
            Log.Error("Failed to create Hero ability");
            return created;
        }
        var wholeLife = hero.lifeTime.Value = hero.ttx.lifeTime;
        // Assigning here drops the subscription to the previous hero, so only the latest one moves
        // the shadow. With 15 of 60 left, the progress is 1 - 0.25 = 0.75.
        _lifeTime.Disposable = hero.lifeTime.Subscribe(left => cooldownShadow.SetProgress(1f - left / wholeLife));
        return created;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _lifeTime.Dispose();
    }
}
