/*
 * Builds the field's fixed scenery: the ground, both sides' fixtures and marks, the slots that
 * troops walk between, and the layer that holds the troops. The two sides are mirror images made
 * by one method. Troops are moved by copying local positions from slots and home points, so all of
 * these need the same origin.
 */
namespace Hexhold.CellBattle;

public sealed partial class UIBattleField
{
    public static readonly Color Blue = Color.Hex("#2f7de1");
    public static readonly Color Red = Color.Hex("#dc3f36");

    private const float SlotSpacing = 290f;

    /// <summary>The height of the troops' middle, which stands over the painted road.</summary>
    private const float Row = -50f;

    /// <summary>
    /// Attached to the troop whose kind has the advantage, it moves and disappears together with
    /// that troop.
    /// </summary>
    private static readonly Template<RectObject> BonusMark = new(() =>
    {
        var mark = new RectObject("Bonus").Sized(56f, 56f).At(92f, UIBattleFieldUnit.UnderFeet);
        mark.AddIcon("Icon", "icons/arrow_upgrade", 56f);
        return mark.WithHint("CellBattle.Bonus");
    });

    public static UIBattleField AddTo(RectObject parent)
    {
        var field = parent.AddRect("Field").Sized(1616f, 570f).Add<UIBattleField>();

        // Slots and troops share this middle as their origin, wherever the field itself is anchored.
        var root = field.Rect.AddImage("Ground", "pictures/cell_field").Stretch().Rect;
        field._side1 = AddSide(root, 1, Blue);
        field._side2 = AddSide(root, 2, Red);
        // Centres the slots on the field. With four positions, for example, they would stand at
        // -435, -145, 145 and 435.
        for (var position = 1; position <= BattleServer.Positions; position++)
            field._listFieldUnits.Add(
                root.AddRect($"Slot{position}").At((position - 0.5f - BattleServer.Positions / 2f) * SlotSpacing, Row)
            );
        // Stretched over the ground so that local positions mean the same here as for the slots.
        field._rootUnits = root.AddRect("Units").Stretch();
        root.AddImage("Frame", "ui/frame").Stretch(-4f);
        return field;
    }

    private static Side AddSide(RectObject root, int side, Color color)
    {
        // Side 1 lies to the left, so its distances from the middle are negative: its wall stands
        // at -290 and side 2's at 290.
        var outward = side == 1 ? -1f : 1f;
        // Fixtures start hidden and appear when a turn sets them.
        UIBattleFieldUnit AddFixture(string name, float x, float y, float plateY) =>
            UIBattleFieldUnit.AddFixture(root, $"{name}{side}", plateY).At(outward * x, y).Hidden();

        var mark = root.AddPanel($"Attacker{side}", "ui/pill", 250f, 56f).At(outward * 660f, 236f);
        mark.AddIcon("Icon", "icons/sword", 64f).Anchor(Align.Left).At(-6f, 2f);
        mark.AddText("Label", "CellBattle.Attacking", TextStyle.Light, 170f).At(22f, 2f);
        return new Side
        {
            Color = color,
            SpawnPoint = root.AddRect($"Home{side}").At(outward * 675f, Row),
            BattleIcon = mark.Hidden(),
            Trebuchet = AddFixture("Trebuchet", 540f, 190f, plateY: -66f),
            Tower = AddFixture("Tower", 700f, 138f, plateY: -66f),
            Trap = AddFixture("Trap", SlotSpacing / 2f, Row, plateY: -186f),
            Wall = AddFixture("Wall", SlotSpacing, Row, plateY: -186f),
        };
    }
}
