namespace Hexhold.Bosses;

/// <summary>The services that the death of any character needs.</summary>
public abstract class CharacterDeath
    : Component,
        IDependencyReceiver<CharacterMoveAgent>,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<CompositeDisposable>
{
    protected AtlasAnimator _atlasAnimator = null!;
    protected CharacterMoveAgent? _moveAgent;
    protected CompositeDisposable _compositeDisposable = null!;

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(CompositeDisposable subscriptions) => _compositeDisposable = subscriptions;
}

/// <summary>Lets a character that has died play its death, and then takes it off the field.</summary>
public class CharacterDeath<TCharacter> : CharacterDeath, IDependencyReceiver<TCharacter>, IInitiableBehavior
    where TCharacter : CombatUnitPresenter, IDisposable, IDespawnable
{
    internal string _deathAnimationName = "DEAD";
    internal Action? _onHeroDeath;

    protected TCharacter _character = null!;

    public void Inject(TCharacter character) => _character = character;

    public virtual void InitBehavior() =>
        _compositeDisposable.Add(_character.model!.isDead.Where(isDead => isDead).Subscribe(_ => DestroyBoss()));

    public void DestroyBoss()
    {
        // A late order to walk would cut the death short.
        _moveAgent?.isBlocking = true;
        _moveAgent?.Stop();
        _character.Dispose();
        _atlasAnimator.timeScale = 1;
        _atlasAnimator.PlayOnce(_deathAnimationName);
        _compositeDisposable.Add(
            _atlasAnimator.OnAnimationStateChangeAsObservable().Take(1).Subscribe(_ => _character.Despawn())
        );
        _onHeroDeath?.Invoke();
    }
}
