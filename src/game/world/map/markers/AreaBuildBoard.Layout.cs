/*
 * Builds the board's picture and its two coloured hexes, both of which are active until SetData
 * leaves just one of them showing.
 */
namespace Hexhold.WorldMap;

public sealed partial class AreaBuildBoard
{
    public static readonly Template<AreaBuildBoard> Template = new(Build);

    private static AreaBuildBoard Build()
    {
        var root = new SceneObject("Board");
        var ghost = root.AddChild("Ghost");
        // SetData takes this scale as its base when first called, and multiplies it by 5.12 over
        // the picture's height: a picture 2.56 high ends up at 2.5.
        ghost.LocalScale = new Vector3(1.25f);
        return root.Add(
            new AreaBuildBoard
            {
                image = ghost.Add(
                    new SpriteRenderer
                    {
                        Billboard = true,
                        Alpha = 0.9f,
                        SortingLayer = SortingLayer.FX,
                        SortingOrder = 3,
                    }
                ),
                trueArea = AddArea(root, "Allowed", Theme.Good),
                failArea = AddArea(root, "Refused", Color.Hex("#ff3b30")),
            }
        );
    }

    // Drawn over trees and buildings, which would otherwise hide the colour that matters.
    private static SceneObject AddArea(SceneObject root, string name, Color color)
    {
        var area = root.AddHexMark(name, color, 2, 0.55f);
        // AddHexMark puts its marks on the Shadows layer, so the layer is changed afterwards.
        // Order 2 keeps the area under the ghost, which has order 3.
        area.SortingLayer = SortingLayer.FX;
        return area.Object;
    }
}
