namespace Hexhold.Items;

/// <summary>What an anvil is making, and how long it still takes.</summary>
public sealed class UIPanelCraftAnvilProgress : Component
{
    private const float FollowSpeed = 10;

    private Image _icon = null!;
    private Image _progress = null!;
    private Label _labelTime = null!;
    private Recipe? _recipe;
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

    public void Init(Recipe? recipe)
    {
        if (recipe is null)
            return;
        _recipe = recipe;
        _icon.Sprite = recipe.itemProduce.itemInfo.icon;
        _progress.FillAmount = 0;
        ShowTime((int)recipe.time);
    }

    public void UpdateData()
    {
        if (_recipe is not { timer: > 0 })
            return;
        Object.SetActive(true);
        _progress.FillAmount = Maths.Lerp(
            _progress.FillAmount,
            1 - _recipe.timer / _recipe.time,
            Time.Delta * FollowSpeed
        );
        if ((int)_recipe.timer != _shownSeconds)
            ShowTime((int)_recipe.timer);
    }

    private void ShowTime(int seconds) => _labelTime.Text = Helper.ConvertDateTo_HHMMSS(_shownSeconds = seconds);
}
