/*
 * Builds the marker objects in code and hands them to a new VisualTools component on their common
 * root. The pulsing marks, the reach areas and the arrow's trail are made first, because the
 * component takes them as its fields.
 */
namespace Hexhold.WorldMap;

public sealed partial class VisualTools
{
    /// <summary>
    /// Ends on the parent, so that a copy is the whole "Highlight" object and not just the mark in
    /// it.
    /// </summary>
    private static readonly Template<SceneObject> HighlightMarker = new(() =>
        new SceneObject("Highlight").AddHexMark("Mark", Theme.Gold, 2).Object.Parent!
    );

    public static VisualTools Build()
    {
        var root = new SceneObject(nameof(VisualTools));
        SceneObject Pulsing(string name, int order) =>
            root.AddHexMark(name, Color.White, order).Object.Add<HexSelectAnimation>().Object;

        var reach = root.AddChild("Reach");
        // The order matters: HexRadiusShow takes child 0 for radius 1 and child 1 for radius 3.
        AddReach(reach, 1);
        AddReach(reach, 3);
        var trail = root.AddGroundLayer("Arrow", 0);
        trail.SortingLayer = SortingLayer.FX;

        var marker = root.AddChild("Squad Marker").AddRune("Ring", 1.1f);
        marker.Alpha = 0.6f;
        marker.Object.Add(new SquadSelectAnimation { _curve = Curve.Linear((0, 1), (1, 0)) });

        return root.Add(
            new VisualTools
            {
                _hexSelect = Pulsing("Selection", 3),
                _hexTarget = Pulsing("Target", 4),
                _hexVillageSelect = reach,
                _arrowDirect = trail.Object.Add(
                    new ArrowDirect { _trail = trail, _chevron = Sprites.Get("world/chevron") }
                ),
                _hexHighlightHolder = root.AddChild("Highlights"),
            }
        );
    }

    private static void AddReach(SceneObject parent, int radius)
    {
        var area = parent.AddGroundLayer($"Radius {radius}", 1);
        area.Color = Theme.Gold;
        var centre = MapLayers.Home;
        foreach (var cell in Enumerable.Range(1, radius).SelectMany(ring => Lib.GetPositionsByRadius(centre, ring)))
        {
            // Offsets are relative to the centre, so the finished area can be moved onto another
            // hex as a whole.
            var offset = MapHexBasis.GetPosition(cell) - MapHexBasis.GetPosition(centre);
            area.AddGround(Sprites.Get(GroundMarks.Fill), offset, 0.94f, Color.White.WithAlpha(0.32f));
        }
    }
}
