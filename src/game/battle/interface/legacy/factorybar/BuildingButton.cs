/*
 * Ties a building's icon, lock, price and click into one button of the construction bar. Build
 * lays out the locked look, Create makes an instance for one type and fades it out, and SetOn
 * swaps the lock for a price and lets the food stream drive SwitchEnable. OnClick passes the type
 * on through onButtonClick only while _isEnabled holds, so a button stays silent until
 * SwitchEnable(true) has run.
 */
namespace Hexhold.BattleInterface;

/// <summary>A button of the building bar: locked, or priced in food and usable while the food suffices.</summary>
public sealed class BuildingButton : Component
{
    public static readonly Template<BuildingButton> Template = new(Build);

    private const float FadeTime = 1f;

    private readonly Signal<BuildType> _buttonClickSubject = new();
    private RectObject _buildingIconParent = null!;
    private Image _lockIcon = null!;
    private UIComponent _cost = null!;
    private SceneObject _tutorialHighlightFX = null!;
    private FadeDecorator? _fadeDecorator;
    private BuildType _buildingType;
    private bool _isEnabled;

    public Observable<BuildType> onButtonClick => _buttonClickSubject;
    public RectObject rectTransform => Rect;

    public static BuildingButton Create(
        Template<BuildingButton> template,
        BuildType buildingType,
        Template? buttonIconTemplate,
        SceneObject parent
    )
    {
        var button = template.Instantiate(parent);
        button._buildingType = buildingType;
        // Without an icon template the decorator stays null, and SwitchEnable then changes only
        // the flag.
        button._fadeDecorator = buttonIconTemplate?.InstantiateObject(button._buildingIconParent).Get<FadeDecorator>();
        button.SwitchEnable(false);
        return button;
    }

    protected override void OnDestroy() => _buttonClickSubject.Dispose();

    public void SetOn(int foodCost, Observable<int> currentFood)
    {
        _lockIcon.Object.SetActive(false);
        _cost.Object.SetActive(true);
        _cost.SetValue(foodCost);
        // Only changes of the comparison get through, so a fade starts just when the price is
        // crossed: at a price of 50, food going 40, 49, 50, 60 yields false once and true once.
        // AddTo ends the subscription with the button.
        currentFood.Select(food => food >= foodCost).DistinctUntilChanged().Subscribe(SwitchEnable).AddTo(this);
        if (Tutor.isTutorActive)
            Object.Add<MarkedObject>().Init($"Tutorial.BuildingButton.{_buildingType}.Highlight", _tutorialHighlightFX);
    }

    public void SwitchEnable(bool isEnabled)
    {
        _isEnabled = isEnabled;
        if (isEnabled)
            _fadeDecorator?.FadeIn(FadeTime);
        else
            _fadeDecorator?.FadeOut(FadeTime);
    }

    public void OnClick()
    {
        // The flag, not the fade, is what holds back a click.
        if (_isEnabled)
            _buttonClickSubject.OnNext(_buildingType);
    }

    private static BuildingButton Build()
    {
        var root = new RectObject(nameof(BuildingButton)).Sized(120f, 120f);
        var button = root.Add<BuildingButton>();
        button._tutorialHighlightFX = root.AddIcon("Highlight", "ui/glow", 220f).Tinted(Theme.Gold).Hidden().Object;
        button._buildingIconParent = root.AddPictureButton("Button", "ui/round_navy", button.OnClick, 120f, 120f).Face;
        button._lockIcon = root.AddIcon("Lock", "icons/lock", 56f);
        button._cost = root.AddCounter("Cost", "icons/food", 92f, 36f).At(0f, -56f).Hidden();
        return button;
    }
}
