/*
 * Shows a hero's level on a badge and his experience on a bar. It listens to no event: Init keeps
 * the experience and level it has drawn, and LateUpdate compares them with the hero's present
 * values and calls Init again when they differ. Until the first Init there is no squad, and
 * LateUpdate does nothing.
 */
namespace Hexhold.Items;

/// <summary>A hero's level and experience, with the button that buys the rest.</summary>
public sealed class UIHeroInventoryLevelBar : Component
{
    private readonly Sprite _notFullExpSlider = Sprites.Get("ui/fill_orange");
    private readonly Sprite _fullExpSlider = Sprites.Get("ui/fill_green");
    private Slider _levelSlider = null!;
    private Image _levelSliderFillImage = null!;
    private SceneObject _buyExpButton = null!;
    private Label _currentLevel = null!;
    private Label _experience = null!;
    private Squad? _squad;
    /// <summary>
    /// The values last drawn, not the live ones. Init has to store them, or LateUpdate would redraw
    /// on each frame.
    /// </summary>
    private int exp;
    private int lvl;

    public static UIHeroInventoryLevelBar AddTo(RectObject parent)
    {
        var root = parent.AddRect("Level").Sized(490, 96);
        var view = root.Add<UIHeroInventoryLevelBar>();
        view._levelSlider = root.AddPlainBar("Bar", UIColor.Orange, 370, 46).At(0, 2);
        view._levelSliderFillImage = view._levelSlider.FillRect!.Require<Image>();
        view._experience = view._levelSlider.Rect.AddValue("Experience", "", TextStyle.Light, 280);
        view._currentLevel = root.AddPanel("Badge", "ui/badge_level", 92, 92)
            .Anchor(Align.Left)
            .AddValue("Number", "", TextStyle.Button, 56)
            .At(0, 2);
        view._buyExpButton = root.AddPictureButton("BuyExperience", "ui/plus", view.OpenBuyExp, 60, 62)
            .Anchor(Align.Right)
            .At(-4, 0)
            .Object;
        return view;
    }

    public void Init(Squad squad)
    {
        var hero = squad.hero;
        (_squad, exp, lvl) = (squad, hero.expValue, hero.level);
        // At the top level the bar is full and green, the text replaces the figures, and the buy
        // button goes away.
        var isAtTop = lvl >= Hero.MaxLevel;
        _currentLevel.Text = Numerals.Of(lvl);
        _experience.Text = isAtTop ? Texts.Get("MaxLevel") : Numerals.Experience(exp, hero.expNeededToLvlUp);
        _levelSlider.Value = isAtTop ? 1 : Numerals.Share(exp, hero.expNeededToLvlUp);
        _levelSliderFillImage.Sprite = isAtTop ? _fullExpSlider : _notFullExpSlider;
        _buyExpButton.SetActive(!isAtTop);
    }

    public void OpenBuyExp() => PopupManager.ShowPopup<PopupHeroInventoryPurchaseHeroExp>().Init(_squad!);

    protected override void LateUpdate()
    {
        // Both values count: going from level 3 with 0 experience to level 4 with 0 changes only
        // the level, yet must redraw.
        if (_squad is not null && (_squad.hero.expValue, _squad.hero.level) != (exp, lvl))
            Init(_squad);
    }
}
