namespace Hexhold.Items;

/// <summary>A forge job's duration above its bars of rareness.</summary>
public sealed class UIPanelRare : Component
{
    public List<UIRare> listRares = [];

    private Label _labelTime = null!;

    /// <summary>Hidden until it has a job, with a bar for each rareness from the normal one up.</summary>
    public static UIPanelRare AddTo(RectObject parent)
    {
        var root = parent.AddPanel("Rares", "ui/navy", 480, 240).Hidden();
        var bars = root.AddRow("Bars", 8, 140).At(0, -30);
        return root.Add(
            new UIPanelRare
            {
                _labelTime = root.AddCounter("Time", "icons/clock", 240, 48).At(0, 78).label,
                listRares = [.. Enumerable.Range(0, (int)RarenessType.Legendary).Select(_ => UIRare.AddTo(bars))],
            }
        );
    }

    public void SetData(CraftObject craftModel)
    {
        _labelTime.Text = Helper.ConvertDateTo_HHMMSS(craftModel.data.timeTotal);
        Object.SetActive(true);
    }
}
