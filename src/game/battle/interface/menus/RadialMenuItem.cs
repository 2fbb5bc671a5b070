/*
 * Shows one choice on the ring and keeps its look in step with the player's food. AddTo builds the
 * parts and stores the ring's radius, then a subclass calls Show or ShowLocked, which place the
 * item and set its icon, price and lock. From then on LateUpdate refreshes readiness each frame
 * and closes the menu when the building changes hands. A click on the ready button goes to the
 * subclass's Choose.
 */
namespace Hexhold.BattleInterface;

/// <summary>One choice of a radial menu: locked, or priced in food and clickable while the food suffices.</summary>
public abstract class RadialMenuItem : Component
{
    private const float Size = 112f;

    protected ButtonSound _sound = null!;
    protected float _amountRes;

    private float _ringRadius;
    private Image _icon = null!;
    private Label _labelName = null!;
    private Label _labelCost = null!;
    private Image _progressRes = null!;

    /// <summary>The item's contents, kept upright while the item is turned to its place on the ring.</summary>
    private RectObject _panel = null!;
    private SceneObject _panelReady = null!;
    private SceneObject _panelNotReady = null!;
    private SceneObject _panelLock = null!;
    private SceneObject _panelRes = null!;

    protected static PlayerModel Human =>
        BattleManager.instance!.playerControllersRepository.GetHumanController().playerModel;

    /// <summary>
    /// Looked up on first use and then kept for the item's life.
    /// </summary>
    protected PlayerModel _player => field ??= Human;
    protected bool IsReady => !_panelLock.ActiveSelf && _amountRes <= _player.food.Value;

    /// <summary>The building that the choice is about; the menu closes when the player loses it.</summary>
    protected abstract BuildingPresenterProxy? Building { get; }

    /// <summary>
    /// The part of the price still lacking: 20 food towards a price of 50 gives 0.6. Above the
    /// price it turns negative, but the dial is disabled by then. A free or locked item has an
    /// amount of 0 and skips the division.
    /// </summary>
    private float MissingShare => _amountRes > 0f ? 1f - _player.food.Value / _amountRes : 0f;

    protected override void LateUpdate()
    {
        ShowReadiness();
        // Moves the dial by a fraction of the remaining gap each frame, so it glides after the
        // food instead of jumping.
        _progressRes.FillAmount = Maths.Lerp(_progressRes.FillAmount, MissingShare, Time.Delta);
        // An item without a building skips the check on the owner.
        if (Building is { } building && building.controller.player != _player.player)
            CloseMenu();
    }

    protected abstract void Choose();

    protected void CloseMenu() => HUDBattle.Close(GetInParent<RadialMenu>(true));

    /// <summary>With a hint, a click on the lock tells how to open it.</summary>
    protected void ShowLocked(float angle, string nameKey = "", string? hintKey = null)
    {
        Show(angle, null, nameKey, null);
        _labelName.Color = Theme.Mist;
        if (hintKey != null)
            _panel.WithHint(hintKey);
    }

    /// <summary>No icon locks the item; no cost makes it free.</summary>
    protected void Show(float angle, Sprite? icon, string nameKey, float? cost)
    {
        // Turning the root by -angle points its upward axis at the item's place, so the panel
        // needs only a distance along that axis; the opposite turn keeps the panel upright. An
        // angle of 90 puts the item to the right of the centre.
        Object.LocalAngle = -angle;
        _panel.LocalAngle = angle;
        _panel.At(0f, RadialMenu.DistanceAt(angle, _ringRadius));
        // Must be set before ShowReadiness runs, as IsReady reads the lock's active state.
        _panelLock.SetActive(icon == null);
        _icon.Object.SetActive(icon != null);
        _icon.Sprite = icon == null ? null : BattleIcons.Trimmed(icon);
        _labelName.Text = nameKey.Length > 0 ? Texts.Get(nameKey) : "";
        _amountRes = cost ?? 0f;
        _labelCost.Text = $"{cost}";
        _panelRes.SetActive(cost != null);
        // Set at once, so that the dial opens at the true share rather than gliding there from its
        // initial fill.
        _progressRes.FillAmount = MissingShare;
        ShowReadiness();
    }

    internal static T AddTo<T>(RectObject ring, string name, float radius)
        where T : RadialMenuItem, new()
    {
        var root = ring.AddRect(name).Sized(0f, 0f);
        var item = root.Add<T>();
        item._ringRadius = radius;
        var panel = item._panel = root.AddRect("Panel").Sized(Size, Size).Solid();
        // The mark joins the menu's object name with the item's, so renaming either changes what
        // the tutorial has to look for.
        panel.Add(new TutorMarkedObject { UniqueName = $"{ring.Parent!.Name}.{name}" });
        item._panelNotReady = panel.AddIcon("NotReady", "ui/round_navy", Size).Object;
        // Only this panel carries the click, and ShowReadiness deactivates it while the item is
        // locked or too dear.
        var button = panel.AddPictureButton("Ready", "ui/round_yellow", item.Choose, Size, Size);
        item._panelReady = button.Object;
        item._sound = button.Object.Require<ButtonSound>();
        item._icon = panel.AddIcon("Icon", null, Size * 0.7f).At(0f, 6f);
        item._progressRes = panel.AddDial("Missing", Size - 16f, Theme.Navy.WithAlpha(0.7f));
        item._progressRes.FillClockwise = false;
        item._panelLock = panel.AddIcon("Lock", "icons/lock", Size * 0.5f).Object;
        item._labelName = panel
            .AddValue("Name", "", TextStyle.LightSmall with { Outline = 2.5f }, 170f)
            .At(0f, Size / 2f + 8f);
        var price = panel.AddCounter("Cost", "icons/food", 92f, 36f).At(2f, -Size / 2f + 2f);
        item._panelRes = price.Object;
        item._labelCost = price.label.Styled(TextStyle.LightSmall with { Size = 23f });
        return item;
    }

    private void ShowReadiness()
    {
        var isReady = IsReady;
        _panelReady.SetActive(isReady);
        _panelNotReady.SetActive(!isReady);
        _labelCost.Color = isReady ? Theme.Cream : Theme.Bad;
        _progressRes.Enabled = !isReady;
    }
}
