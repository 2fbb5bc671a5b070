/*
 * Lays the forge hexes out as a grid of anvil cells and refills it on each Init, deciding from the
 * neighbours which cell may offer a purchase.
 */
namespace Hexhold.Items;

/// <summary>The forge's anvils. Only the first locked one is for sale.</summary>
public sealed class UIPanelCraft : Component
{
    public static UIPanelCraft AddTo(RectObject parent)
    {
        var root = parent.AddRect("Anvils").Sized(932, 612);
        // Four cells of 224 with three gaps of 12 fill the width of 932 exactly; two rows fill the
        // 612.
        root.Add(
            new GridLayout
            {
                CellSize = UIPanelCraftAnvil.Size,
                Spacing = new(12),
                Columns = 4,
                Alignment = Align.Top,
            }
        );
        return root.Add<UIPanelCraft>();
    }

    public void Init(List<Hex> listHexs)
    {
        bool IsBuilt(int i) => listHexs[i].buildMap is { level: > 0 };
        UIPanelCraftAnvil.Template.Refill(
            Object,
            listHexs.Index(),
            (anvil, entry) =>
            {
                anvil.Object.Name = $"Anvil{entry.Index + 1}";
                // With the first three built, index 3 gets the plus and index 4 stays locked.
                // Index 0 is tested first, so the list is not read at -1.
                anvil.Init(
                    entry.Item,
                    setPlus: !IsBuilt(entry.Index) && (entry.Index == 0 || IsBuilt(entry.Index - 1))
                );
            }
        );
    }
}
