/*
 * Builds a round goods marker from stacked discs, with the later ones drawn over the earlier. The
 * shine lies at the back and the icon and amount in front.
 */
namespace Hexhold.WorldScreens;

public sealed partial class GoodsDisc
{
    private const float Diameter = 104;

    public static GoodsDisc Build()
    {
        var root = new RectObject("Goods").Sized(Diameter, Diameter);
        // The rims share one size and place, so the topmost active one is seen. At 98 across they
        // leave 3 of the outline showing around them, and the face of 80 leaves a ring of 9.
        SceneObject Rim(string name, Color color) => root.AddDisc(name, Diameter - 6, color).Object;

        var disc = root.Add(new GoodsDisc { _shine = root.AddShine(Diameter * 1.8f) });
        root.AddDisc("Outline", Diameter, Theme.Outline);
        disc._default = Rim("Default", Theme.Mist);
        disc._warning = Rim("Warning", Theme.Bad);
        disc._normal = Rim("Normal", Theme.Gold);
        disc._complete = Rim("Complete", Theme.Good);
        // Has the size of the rims and lies over them, so its filled part covers their colour.
        disc._progressImage = root.AddDial("Dial", Diameter - 6, Theme.Good);
        root.AddDisc("Face", Diameter - 24, Theme.Cream);
        disc._icon = root.AddIcon("Icon", null, Diameter * 0.64f);
        disc.Amount = root.AddValue("Amount", "", TextStyle.Button with { Size = 36, Outline = 4 }, 120).At(0, -48);
        return disc;
    }
}
