/*
 * Shows the power of the current squad's hero and rewrites it on equipment, power and slot
 * selection events. Each handler reads the hero afresh through PopupHeroInventory, so the events
 * need to carry nothing. A click on the counter opens a bubble with an explanation, which the
 * ShowInfo routine hides again after BubbleSeconds.
 */
namespace Hexhold.Items;

/// <summary>A hero's power as one figure, with a bubble that explains it.</summary>
public sealed class UIHeroStat : Component
{
    private const float BubbleSeconds = 5;

    /// <summary>
    /// Read once, in OnStart, so a later change has no effect on its own.
    /// </summary>
    internal bool _isActiveByDefault = true;
    private Image _icon = null!;
    private Label _statValueText = null!;
    private SceneObject _infoBubble = null!;
    private Label _infoBubbleText = null!;
    private string _infoBubbleTextString = "";

    public static UIHeroStat AddTo(RectObject parent)
    {
        var counter = parent.AddCounter("Power", "icons/param_power", 240, 68);
        var bubble = counter
            .Rect.AddPanel("Bubble", "ui/bubble", 420, 130)
            .Anchor(Align.TopRight)
            .Pivoted(1, 0)
            .At(10, 8)
            .Hidden();
        var view = counter.Object.Add(
            new UIHeroStat
            {
                _icon = counter.icon,
                _statValueText = counter.label,
                _infoBubble = bubble,
                _infoBubbleText = bubble.AddParagraph("Text", "", TextStyle.Body with { Size = 24 }, 370, 90),
                _infoBubbleTextString = "Popup.HeroInventory.Power",
            }
        );
        counter.icon.Rect.WithHint("");
        counter.Rect.Clickable(() =>
        {
            view.ShowInfoBubble();
            // Ends the countdown of an earlier click. Otherwise a second click after 3 seconds
            // would see the bubble vanish 2 seconds later instead of 5.
            view.StopAllRoutines();
            view.StartRoutine(view.ShowInfo());
        });
        return view;
    }

    // The hero on the screen is not the player's current one while he is still for sale.
    public void EquipUpdate() => EquipSlotSelect();

    /// <summary>
    /// Shows 0 when there is no current squad.
    /// </summary>
    public void EquipSlotSelect() =>
        _statValueText.Text = Numerals.Of(PopupHeroInventory.GetCurrentSquad()?.hero.GetPower() ?? 0);

    public void ShowInfoBubble()
    {
        if (_infoBubbleTextString.Length > 0)
            _infoBubbleText.Key = _infoBubbleTextString;
    }

    public IEnumerator ShowInfo()
    {
        _infoBubble.SetActive(true);
        yield return Wait.Seconds(BubbleSeconds);
        _infoBubble.SetActive(false);
    }

    protected override void OnStart()
    {
        Object.SetActive(_isActiveByDefault);
        // Writes the first figure, as the events report only later changes.
        EquipUpdate();
        HintAgent.SetText(_icon, DataManager.GetParamBase(ParamType.Power)?.name ?? "");
        HeroEvents.EquipUpdate.Subscribe(EquipUpdate);
        HeroEvents.HeroPowerUpdate.Subscribe(EquipUpdate);
        HeroEvents.EquipSlotSelect.Subscribe(EquipSlotSelect);
    }

    /// <summary>
    /// Closes an open bubble along with the object, so it is not still open when the object is
    /// enabled again.
    /// </summary>
    protected override void OnDisable() => _infoBubble.SetActive(false);
}
