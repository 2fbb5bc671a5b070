/*
 * Supplies the marker for each permitted hex and the component with its Areas child, under which
 * the markers and the board are placed.
 */
namespace Hexhold.WorldMap;

public sealed partial class BuildingConstruction
{
    private static readonly Template<SceneObject> SiteMarker = new(() =>
    {
        var site = new SceneObject("Site");
        // Order 1 keeps the site marks below the board's coloured hex, which has order 2 on the
        // same layer.
        var mark = site.AddHexMark("Mark", Theme.Cream, 1, 0.25f);
        mark.SortingLayer = SortingLayer.FX;
        mark.Object.Add(new HexSelectAnimation { _deltaSize = -0.08f });
        return site;
    });

    public static BuildingConstruction Build()
    {
        var root = new SceneObject(nameof(BuildingConstruction));
        return root.Add(new BuildingConstruction { _rootAreas = root.AddChild("Areas") });
    }
}
