/*
 * Lets BuildingPresenterProxy take the place of the view it wraps, since the proxy implements this
 * contract by forwarding to another instance of it. A member added here therefore needs an answer
 * in the proxy too.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

/// <summary>A battle building, as both its lasting proxy and its current view present it.</summary>
public interface IBuildingPresenter : ICombatUnitPresenter<BuildingModel>
{
    /// <summary>
    /// Hides the inherited member of the same name.
    /// </summary>
    new BuildingModel concreteModel { get; }
    ObservableValue<int> warriorsAmount { get; }
    BuildType buildingType { get; }
    BuildingBehaviour? behaviour { get; }
    BuildingSettings settings { get; }
    /// <summary>
    /// The proxy answers with the clickable of its site, not with the view's.
    /// </summary>
    ClickableUnit clickableUnit { get; }
    Collider2D enterCollider { get; }
    Collider2D arrivalCollider { get; }
    Bounds arrivalColliderBounds { get; }
    Vector2 enterPoint { get; }
    MarkedObject? markedObject { get; }
    Vector2 selectionPosition { get; }
    AIBuildingReactionArea aiReactionArea { get; }
    SceneObject buffFXPivot { get; }
    bool forbidToDefendAnotherBuildings { get; }
    bool forbidToDefendThisBuilding { get; }

    /// <summary>
    /// The factory may be null when the result is false.
    /// </summary>
    bool TryGetFactory([NotNullWhen(true)] out BuildingFactory? factory);
    bool TrySendSquadsTo(ClickableUnit target, Player selectorsPlayer);
    bool TrySendSquadsTo(Vector2 targetPosition, Player selectorsPlayer);
    bool TryCaptureBy(SquadPresenter squad);
    bool TryCaptureBy(PlayerController newOwner);
    void SetOwner(PlayerController newOwner);
    void Focus();
    void UnFocus();
    void OnClick();
    void Dispose();
}
