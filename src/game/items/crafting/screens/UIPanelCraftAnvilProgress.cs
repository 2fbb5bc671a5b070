/*
 * Draws a filling bar and a countdown for a forge that is producing or being built up. Init must
 * come first, as it sets the forge and resets the bar; the anvil then calls UpdateData in each
 * frame while the work lasts. Both read their times from Work.
 */
namespace Hexhold.Items;

/// <summary>What an anvil is making, or else its own next level, and how long that still takes.</summary>
public sealed class UIPanelCraftAnvilProgress : Component
{
    private const float FollowSpeed = 10;

    private Image _icon = null!;
    private Image _progress = null!;
    private Label _labelTime = null!;
    private BuildMap _forge = null!;
    private int _shownSeconds;

    public static UIPanelCraftAnvilProgress AddTo(RectObject parent)
    {
        var root = parent.AddRect("Progress").Stretch();
        root.AddImage("Heat", "ui/glow").Sized(220, 170).At(0, 62).Tinted(Color.Hex("#ff8a30"));
        var bar = root.AddPanel("Bar", "ui/bar", 196, 44).At(0, -108);
        return root.Add(
            new UIPanelCraftAnvilProgress
            {
                _icon = root.AddIcon("Icon", null, 110).At(0, 80),
                _progress = bar.AddImage("Fill", "ui/fill_orange").Stretch(3).Filled(FillMethod.Horizontal),
                _labelTime = bar.AddValue("Time", "", TextStyle.Light, 176),
            }
        );
    }

    /// <summary>
    /// While producing, the times come from the recipe; otherwise from the building's own timer and
    /// the construction time of its level.
    /// </summary>
    private (float Left, float Whole) Work =>
        _forge is { status: BuildStatus.Produce, recipe: { } recipe }
            ? (recipe.timer, recipe.time)
            : (_forge.timer, _forge.buildData.buildLevel.constructionTime);

    public void Init(BuildMap forge)
    {
        _forge = forge;
        _icon.Sprite =
            forge.status == BuildStatus.Produce ? forge.recipe?.itemProduce.itemInfo.icon : Sprites.Get("icons/hammer");
        _progress.FillAmount = 0;
        ShowTime((int)Work.Whole);
    }

    public void UpdateData()
    {
        var (left, whole) = Work;
        // Show hides the panel before Init, so with no time left it stays hidden until a timer is
        // running.
        if (left <= 0)
            return;
        Object.SetActive(true);
        // The bar glides towards its target: with 25 of 100 seconds left the target is 0.75, and a
        // frame of 0.02 seconds moves an empty bar by a fifth of the way, to 0.15.
        _progress.FillAmount = Maths.Lerp(_progress.FillAmount, 1 - left / whole, Time.Delta * FollowSpeed);
        // The text is rebuilt only when the whole second changes.
        if ((int)left != _shownSeconds)
            ShowTime((int)left);
    }

    private void ShowTime(int seconds) => _labelTime.Text = Helper.ConvertDateTo_HHMMSS(_shownSeconds = seconds);
}
