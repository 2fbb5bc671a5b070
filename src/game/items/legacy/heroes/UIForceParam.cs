/*
 * Shows an icon, a level and at most one arrow. SetData must come first, because it stores the
 * level that SetArrows later compares with the figure it is given.
 */
namespace Hexhold.Items;

/// <summary>The level of one kind of warrior, with an arrow when it differs from the other side's.</summary>
public sealed class UIForceParam : Component
{
    public static readonly Template<UIForceParam> Template = new(Build);

    private Image _icon = null!;
    private Label _textLevel = null!;
    private SceneObject _arrowUp = null!;
    private SceneObject _arrowDown = null!;
    private int _level;

    public void SetData(Sprite icon, int level)
    {
        (_level, _icon.Sprite, _textLevel.Text) = (level, icon, Texts.Format("Forces.LevelFigure", level));
        // A level compared with itself is neither higher nor lower, so both arrows stay hidden
        // until SetArrows gets another figure.
        SetArrows(level);
    }

    /// <summary>
    /// With a stored level of 5, a maxLevel of 3 shows the up arrow, 7 the down arrow and 5
    /// neither.
    /// </summary>
    public void SetArrows(int maxLevel)
    {
        _arrowUp.SetActive(_level > maxLevel);
        _arrowDown.SetActive(_level < maxLevel);
    }

    private static UIForceParam Build()
    {
        var root = new RectObject("Force").Sized(140, 130);
        root.AddImage("Plate", "ui/navy_inset").Stretch();
        // Both arrows can share one spot because the strict comparisons in SetArrows never show
        // them together.
        return root.Add(
            new UIForceParam
            {
                _icon = root.AddIcon("Icon", null, 78).At(0, 18),
                _textLevel = root.AddValue("Level", "", TextStyle.Light, 128).At(0, -40),
                _arrowUp = root.AddIcon("Up", "icons/arrow_up", 38).At(48, 38).Object,
                _arrowDown = root.AddIcon("Down", "icons/arrow_down", 38).At(48, 38).Object,
            }
        );
    }
}
