/*
 * Offers the building types of _listBuilds around a ruin, one UIMenuConstructionItem each. The
 * list's order is the order on the ring, clockwise from the top.
 */
namespace Hexhold.BattleInterface;

/// <summary>The menu of a ruin: what can be built on it.</summary>
public sealed class UIMenuConstruction : RadialMenu
{
    public static readonly Template<UIMenuConstruction> Template = new(() => Build<UIMenuConstruction>(180f));

    private const int MaxItems = 6;

    internal List<BuildType> _listBuilds =
    [
        BuildType.Barracks,
        BuildType.Archery,
        BuildType.Stable,
        BuildType.House,
        BuildType.Trebushet,
        BuildType.Tower,
    ];

    public void SetData(BuildingFactory factory, Vector3 localPosition)
    {
        PlaceAt(localPosition);
        // Six items stand 60 degrees apart. A seventh would land at 360, on top of the first,
        // hence the cut.
        foreach (var (i, type) in _listBuilds.Take(MaxItems).Index())
            AddItem<UIMenuConstructionItem>(type.ToString()).SetData(factory, type, i * 360f / MaxItems);
    }
}
