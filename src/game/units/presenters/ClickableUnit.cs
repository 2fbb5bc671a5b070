/*
 * Ties a unit's touch target to the battle state's list through the active state of its object.
 * Injection supplies the list once and enrols an object that is already active; from then on
 * enabling adds the unit and disabling removes it. Selection, swipes and clicks are left to
 * subclasses.
 */
namespace Hexhold.Units;

/// <summary>What battle input finds under the finger; listed in the battle state while its object is active.</summary>
public abstract class ClickableUnit : Component, IDependencyReceiver<BattleState>
{
    internal bool _canAlliesFollow = true;
    internal int _selectionPriority;
    private BattleState? _battleState;

    public bool canAlliesFollow => _canAlliesFollow;
    public int selectionPriority => _selectionPriority;
    public ICombatUnitPresenter unit { get; private set; } = null!;
    public ClickableUnit? toClickable { get; set; }
    public Vector3 toPoint { get; set; } = Vector3.One;
    public abstract Vector2 enterPoint { get; }
    public abstract Collider2D sizeCollider { get; }

    /// <summary>Only the first call counts: a pooled unit is injected again with every life.</summary>
    public virtual void Inject(BattleState battleState)
    {
        // Going on would list an active unit twice and run InitHook again.
        if (_battleState is not null)
            return;

        _battleState = battleState;
        // OnEnable does nothing while no state is known, so an object enabled before injection is
        // enrolled here; an inactive one waits for its next OnEnable.
        if (Object.IsActive)
            battleState.RegisterClickableUnit(this);
        InitHook();
    }

    /// <summary>
    /// When this is called early, the later OnDisable repeats the removal and finds nothing to
    /// remove.
    /// </summary>
    public void UnregisterClickableUnit() => _battleState?.UnRegisterClickableUnit(this);

    public abstract void OnSelect(Player selectorsPlayer);
    public abstract bool OnSwipeTo(Vector2 position, Player selectorsPlayer);
    public abstract bool OnSwipeTo(ClickableUnit clickable, Player selectorsPlayer);
    public abstract void OnDeselect(Player selectorsPlayer);
    public abstract void OnClick(Player selectorsPlayer);

    protected virtual void InitHook() { }

    protected override void OnCreate() => unit = Object.Require<CombatUnitPresenter>();

    protected override void OnEnable() => _battleState?.RegisterClickableUnit(this);

    protected override void OnDisable() => UnregisterClickableUnit();
}
