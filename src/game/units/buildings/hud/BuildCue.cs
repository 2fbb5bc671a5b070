/*
 * Builds a hammer sign above a ruin and decides each frame whether it shows. AddTo takes the
 * BuildingFactory from the ruin's own object, so that component has to be there first.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>A hammer that hops over a ruin while the player may build on it.</summary>
public sealed class BuildCue : Component
{
    private BuildingFactory _factory = null!;
    private SceneObject _sign = null!;

    internal static void AddTo(BuildingPresenterImplementation ruin)
    {
        var sign = ruin.Object.AddPivot("BuildCue", x: -0.3f, y: 1.1f);
        sign.AddPicture("Plate", "ui/round_green", SortingLayer.UI, PlateOrder, width: 1.7f);
        sign.AddPicture("Icon", "icons/hammer", SortingLayer.UI, IconOrder, width: 1.1f);
        sign.AddBobbing(height: 0.35f, seconds: 0.5f);
        sign.SetActive(false);
        ruin.Object.Add(new BuildCue { _factory = ruin.Object.Require<BuildingFactory>(), _sign = sign });
    }

    /// <summary>
    /// Polls instead of listening for changes. A building without a model yields a null owner,
    /// which differs from Player1, so the sign stays hidden.
    /// </summary>
    protected override void LateUpdate() =>
        _sign.SetActive(
            !_factory.isAlreadyBuilding
                && _factory.buildingPresenter.concreteModel?.owner.Value.player == Player.Player1
        );
}
