/*
 * Subscribes to a unit's damage and healing events and shows them as floating numbers until the
 * given CompositeDisposable ends the subscriptions. Both events go through the local Show, which
 * either adds to the number in _tally or starts a new AddedValueView under _parent. OnStart looks
 * that parent up by name.
 */
namespace Hexhold.Units;

/// <summary>Floats a number above a unit whenever it is hurt or healed.</summary>
public sealed class DamageUIController : Component
{
    /// <summary>
    /// Bounds a single blow; the tallied sum may go higher.
    /// </summary>
    private const int LargestShownDamage = 99999;

    /// <summary>Blows this close together add up in one number, as a crowd's would hide each other.</summary>
    private const float TallySeconds = 0.4f;

    internal string _parentName = "DamageUI";
    internal SceneObject _pivot = null!;
    internal Vector2 _pivotOffset;
    internal BattleGraphicsRepository _graphicsRepository = null!;
    private SceneObject? _parent;
    private (AddedValueView View, string Prefix, int Sum, float Until) _tally;

    public void Init(ICombatUnitPresenter presenter, PoolRepository pools, CompositeDisposable compositeDisposable) =>
        Init(presenter, new PooledSceneObjectFactory<AddedValueView>(pools.damageUIViewPool), compositeDisposable);

    public void Init(
        ICombatUnitPresenter presenter,
        ISceneObjectFactory<AddedValueView> damageUiViewFactory,
        CompositeDisposable compositeDisposable
    )
    {
        var colors = _graphicsRepository;
        presenter
            .model!.onDamageReceived.Where(damage => damage is >= 1 and <= LargestShownDamage)
            .Subscribe(damage => Show("-", damage, colors.humanDamageColor, colors.enemyDamageColor))
            .AddTo(compositeDisposable);
        presenter
            .model.onHealthRestored.Where(health => health > 0)
            .Subscribe(health => Show("+", health, colors.humanHealingColor, colors.enemyHealingColor))
            .AddTo(compositeDisposable);

        // A value that arrives in the fog is left out of the sum for good.
        void Show(string prefix, int value, Color human, Color enemy)
        {
            // Numbers would give away a fight in the fog.
            if (presenter.token.visibilityForHuman != FogOfWarGrid.Visibility.Visible)
                return;
            // The window runs from the first blow and isn't extended: 30 at 10.0 seconds and 20 at
            // 10.3 show 50, while a blow at 10.5 starts a new number. It must stay shorter than
            // the number's 0.8 second flight, or the sum would go to a view already given back.
            if (Time.Now >= _tally.Until || prefix != _tally.Prefix)
            {
                var view = AddedValueView
                    .Create(damageUiViewFactory, _pivot.Position.XY + _pivotOffset, _parent)
                    .SetPrefix(prefix)
                    .SetColor(presenter.controller.isLocalHuman ? human : enemy);
                _tally = (view, prefix, 0, Time.Now + TallySeconds);
            }
            _tally.View.SetValue(_tally.Sum += value);
        }
    }

    protected override void OnStart() =>
        _parent =
            Scenes.Find(_parentName) ?? throw new InvalidOperationException($"There is no {_parentName} on the scene");
}
