/*
 * Watches the hero's model from InitBehavior on and ends the hero by one of two routes. A death
 * seen while the flag is unset goes to DestroyBoss; a lifetime that reaches zero starts a fade,
 * and a later lifetime tick removes the hero.
 */
namespace Hexhold.Units;

/// <summary>Ends a hero either way: it falls when killed, and fades when its time is up.</summary>
public sealed class HeroDeath : CharacterDeath<HeroPresenter>
{
    private const string FadeOutAnimation = "IDLE_fadeout";

    internal HeroCharacterController character = null!;
    internal float _heroDeathFXTime;
    private bool isDeathFXSpawned;

    public override void InitBehavior()
    {
        isDeathFXSpawned = false;
        var model = _character.concreteModel;
        model.isDead.Where(dead => dead && !isDeathFXSpawned).Subscribe(_ => DestroyBoss()).AddTo(_compositeDisposable);
        model.lifeTime.Subscribe(OnLifeTimeChanged).AddTo(_compositeDisposable);
    }

    private void OnLifeTimeChanged(float secondsLeft)
    {
        if (secondsLeft <= 0 && !isDeathFXSpawned)
            FadeOut();
        // The lifetime runs on below zero to time the fade: with _heroDeathFXTime at 2, the
        // cleanup waits for -2 or less.
        if (!isDeathFXSpawned || secondsLeft > -_heroDeathFXTime)
            return;

        _character.concreteModel.Suicide();
        _character.Despawn();
        _character.Dispose();
    }

    private void FadeOut()
    {
        // Set first, so that the Suicide that ends the fade does not also start DestroyBoss.
        isDeathFXSpawned = true;
        character.ImmobilizeForSeconds(_heroDeathFXTime + 1);
        _atlasAnimator.PlayDeathFX(stopAllAnimations: false);
        _atlasAnimator.Play(FadeOutAnimation);
        _character.token.enabled = false;
        _character.behaviorTreeBridge.update.enabled = false;
    }
}
