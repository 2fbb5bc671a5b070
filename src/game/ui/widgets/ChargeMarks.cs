namespace Hexhold.UI;

/// <summary>A row of pips, one for each charge that can be stored.</summary>
public static class ChargeMarks
{
    private static readonly Template<UIAbilityFree> Mark = new(() =>
    {
        var root = new RectObject("Charge").Sized(26, 26);
        root.AddImage("Empty", "ui/pip_off").Stretch();
        return root.Add(new UIAbilityFree { _icon = root.AddImage("Stored", "ui/pip_on").Stretch().Object });
    });

    public static void Show(SceneObject row, int stored, int most) =>
        Mark.Refill(row, Enumerable.Range(0, most), (mark, slot) => mark.Init(slot < stored));
}
