/*
 * Draws one kit item as a plate with its icon and amount; the kit popups create these through
 * their shared Fill, and recipe entries are made clickable there.
 */
namespace Hexhold.Items;

/// <summary>One thing in a kit, with its amount.</summary>
public sealed class KitAbilityView : Component
{
    public static readonly Template<KitAbilityView> Template = new(Build);

    private Image _icon = null!;
    private Label _amount = null!;

    /// <summary>
    /// Reads the item once, so a later change of its amount needs another call to appear.
    /// </summary>
    public void SetData(Item item) =>
        (_icon.Sprite, _amount.Text) = (item.itemInfo.icon, $"×{Numerals.Of(item.amount)}");

    private static KitAbilityView Build()
    {
        var root = new RectObject("Entry").Sized(124, 124).Solid();
        root.AddImage("Plate", "ui/cell_0").Stretch();
        return root.Add(
            new KitAbilityView
            {
                _icon = root.AddIcon("Icon", null, 88).At(0, 8),
                _amount = root.AddValue("Amount", "", TextStyle.Light, 112).At(0, -40),
            }
        );
    }
}
