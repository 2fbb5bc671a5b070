namespace Hexhold.Items;

/// <summary>A forge job's duration above its bars of rareness.</summary>
public sealed class UIPanelRare : Component
{
    public List<UIRare> listRares = [];

    internal Label _labelTime = null!;

    public void SetData(CraftObject craftModel)
    {
        _labelTime.Text = Helper.ConvertDateTo_HHMMSS(craftModel.data.timeTotal);
        Object.SetActive(true);
    }
}
