namespace Hexhold.UI;

public static partial class Kit
{
    /// <summary>A plain circle of one colour.</summary>
    public static Image AddDisc(this RectObject parent, string name, float size, Color color) =>
        parent.AddImage(name, "ui/circle").Sized(size, size).Tinted(color);

    /// <summary>A disc that fills like a clock face, empty at first.</summary>
    public static Image AddDial(this RectObject parent, string name, float size, Color color) =>
        parent.AddDisc(name, size, color).Filled(FillMethod.Radial360);

    /// <summary>Slowly turning rays, to stand behind something precious.</summary>
    public static Image AddRays(this RectObject parent, string name, float size)
    {
        var rays = parent.AddImage(name, "ui/rays").Sized(size, size);
        rays.Object.Add(new Spinner { DegreesPerSecond = Spinner.Slow });
        return rays;
    }

    /// <summary>Golden rays, hidden at first.</summary>
    public static SceneObject AddShine(this RectObject parent, float size) =>
        parent.AddRays("Shine", size).Tinted(Theme.Gold).Hidden().Object;
}
