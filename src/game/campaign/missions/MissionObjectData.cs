namespace Hexhold.Campaigns;

/// <summary>The saved state of one mission.</summary>
public sealed class MissionObjectData
{
    public List<ItemData> listDisposableItems = [];
    public bool isWin;
}
