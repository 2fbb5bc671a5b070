/*
 * Stands for one building site and forwards most of its members to the view held in
 * _implementation. What has to outlast a change of view lives here instead: the token, the
 * clickable, the AI settings and the marked object. CreateParentProxy builds the site but does not
 * attach the view, so SetImplementation must follow before a forwarded member is read. Later calls
 * of SetImplementation redirect the same proxy to another view.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

/// <summary>A building's identity for the whole battle. Rebuilding swaps the view behind it, so hold this one.</summary>
public sealed class BuildingPresenterProxy : CombatUnitPresenter<BuildingModel>, IBuildingPresenter
{
    private IBuildingPresenter _implementation = null!;
    private ClickableBuilding _clickable = null!;

    /// <summary>
    /// Chosen once from the view given to CreateParentProxy and kept through later swaps, whereas
    /// settings follows the current view.
    /// </summary>
    public AIBuildingSettings AiSettings { get; private set; } = null!;
    public override PlayerController controller => _implementation.controller;
    public override BuildingModel concreteModel => _implementation.concreteModel;
    public ObservableValue<int> warriorsAmount => _implementation.warriorsAmount;
    public BuildType buildingType => _implementation.buildingType;
    public BuildingBehaviour? behaviour => _implementation.behaviour;
    public BuildingSettings settings => _implementation.settings;
    public ClickableUnit clickableUnit => _clickable;
    public Collider2D enterCollider => _implementation.enterCollider;
    public Collider2D arrivalCollider => _implementation.arrivalCollider;
    public Bounds arrivalColliderBounds => _implementation.arrivalColliderBounds;
    public Vector2 enterPoint => _implementation.enterPoint;
    /// <summary>
    /// Null when the first view's settings name no marker; a later view does not change it.
    /// </summary>
    public MarkedObject? markedObject { get; private set; }
    public Vector2 selectionPosition => _implementation.selectionPosition;
    public AIBuildingReactionArea aiReactionArea => _implementation.aiReactionArea;
    public SceneObject buffFXPivot => _implementation.buffFXPivot;
    public bool forbidToDefendAnotherBuildings => _implementation.forbidToDefendAnotherBuildings;
    public bool forbidToDefendThisBuilding => _implementation.forbidToDefendThisBuilding;
    /// <summary>
    /// Asks the token, so SetImplementation must have run first; a token with no buffable counts as
    /// having no buff.
    /// </summary>
    public bool hasUserBuff => token.buffable_READONLY?.HasUserBuff() ?? false;

    /// <summary>
    /// Reading gives the view's selection point; writing moves the view's transform and leaves the
    /// site where it is.
    /// </summary>
    public override Vector3 logicalPosition
    {
        get => selectionPosition.ToVector3();
        set => _implementation.transform.Position = value;
    }

    public static BuildingPresenterProxy CreateParentProxy(
        BuildingPresenterImplementation implementation,
        BattleState battleState,
        IBattleEventListener battleEventListener
    )
    {
        // The site starts under the view's own parent and at its position, because
        // SetImplementation later hangs the view beneath it.
        var site = SceneObject.Create("Building Proxy", implementation.Object.Parent);
        site.Position = implementation.Position;

        var proxy = site.Add<BuildingPresenterProxy>();
        // Falls back to settings built from the view when the scene has no repository or the
        // repository has no entry.
        proxy.AiSettings =
            Scenes.Find<AIBuildingsSettingsRepository>()?.GetSettings(implementation)
            ?? new AIBuildingSettings(implementation, null);
        proxy._clickable = site.Add<ClickableBuilding>();
        proxy._clickable.Inject(battleState);
        proxy._clickable.Inject(battleEventListener);
        if (implementation.settings.marker is { } marker)
            proxy.markedObject = site.Add(new MarkedObject { UniqueName = marker });
        // Comes after the settings, the clickable and the marker, so the battle state receives a
        // proxy with these already filled in.
        battleState.RegisterBuilding(proxy);
        return proxy;
    }

    /// <summary>
    /// Points the proxy at a view and moves that view under the site. The previous view is left as
    /// it is, so whoever swaps views also has to deal with the old one.
    /// </summary>
    public void SetImplementation(IBuildingPresenter implementation)
    {
        _implementation = implementation;
        implementation.transform.SetParent(Object);
        // Only the first call registers; later ones keep the token, so holders of it are
        // unaffected by a rebuild. The view is assigned above because registering hands out this
        // proxy, whose members read from it.
        token ??= BattleManager.units.Register(this);
    }

    public bool TryGetFactory([NotNullWhen(true)] out BuildingFactory? factory) =>
        _implementation.TryGetFactory(out factory);

    public bool TrySendSquadsTo(ClickableUnit target, Player selectorsPlayer) =>
        _implementation.TrySendSquadsTo(target, selectorsPlayer);

    public bool TrySendSquadsTo(Vector2 targetPosition, Player selectorsPlayer) =>
        _implementation.TrySendSquadsTo(targetPosition, selectorsPlayer);

    public bool TryCaptureBy(SquadPresenter squad) => _implementation.TryCaptureBy(squad);

    public bool TryCaptureBy(PlayerController newOwner) => _implementation.TryCaptureBy(newOwner);

    public void SetOwner(PlayerController newOwner) => _implementation.SetOwner(newOwner);

    public void Focus()
    {
        _implementation.Focus();
        // Subscribers receive the view and not the proxy, so a reference they keep lasts only
        // until the next swap.
        BattleEvents.BuildSelect.Send(_implementation);
    }

    public void UnFocus()
    {
        _implementation.UnFocus();
        BattleEvents.BuildUnSelect.Send(_implementation);
    }

    public void OnClick() => _implementation.OnClick();

    public void Dispose() => _implementation.Dispose();

    /// <summary>Whether both stand on the same site.</summary>
    public bool Equals(IBuildingPresenter? other) =>
        other is not null && Vector3.DistanceSquared(logicalPosition, other.logicalPosition) < 1e-10f;

    /// <summary>
    /// Works even before a view is attached, and marks a view that has no token yet.
    /// </summary>
    public override string ToString() =>
        _implementation is null
            ? base.ToString()
            : $"{buildingType}:{_implementation.token?.ToString() ?? _implementation + "(no token)"}";
}
