/*
 * Shows the energy held against its capacity, and the time until the next point. Refresh reads the
 * item at the start and on every inventory update, and caches its Timer parameter. Update reads
 * that parameter each frame to keep the time label current. Show and Hide only change the
 * AlphaGroup, so the object itself stays active.
 */
namespace Hexhold.Shopping;

/// <summary>A panel with the player's energy and the time until the next point.</summary>
public sealed class PopupNotEnergyUI : Component
{
    public static readonly Template<PopupNotEnergyUI> Template = new(Build);

    /// <summary>
    /// Used when there is no item or it has no Max parameter.
    /// </summary>
    private const int DefaultCapacity = 5;

    /// <summary>The energy: its Max parameter is the capacity, and its Timer the seconds to the next point.</summary>
    public Item? _item;

    private Label _labelTime = null!;
    private UIProgressBar_Old _sliderEnergy = null!;
    private AlphaGroup _canvasGroup = null!;
    /// <summary>
    /// Null without an item or a Timer parameter; the time label then keeps its last text.
    /// </summary>
    private ItemParam? _param;
    private Countdown timer;

    public void Show() => (_canvasGroup.Alpha, _canvasGroup.BlocksRaycasts) = (1, true);

    /// <summary>
    /// Raycasts are switched off along with the alpha, since an invisible panel would otherwise
    /// still catch clicks.
    /// </summary>
    public void Hide() => (_canvasGroup.Alpha, _canvasGroup.BlocksRaycasts) = (0, false);

    protected override void OnStart()
    {
        Refresh();
        InventoryEvents.InventoryUpdate.Subscribe(Refresh);
    }

    protected override void Update()
    {
        // The text is set only when the countdown reports a change, not on every frame.
        if (_param is not null && timer.Changed(_param.valueFloat))
            _labelTime.Text = timer.Hours;
    }

    private static PopupNotEnergyUI Build()
    {
        var root = new RectObject(nameof(PopupNotEnergyUI)).Sized(720, 340);
        root.AddImage("Frame", "ui/window_small").Stretch().Rect.Solid();
        // The group is created inside the initializer, so the panel already holds it when it is
        // attached to the root.
        var panel = root.Add(new PopupNotEnergyUI { _canvasGroup = root.Add<AlphaGroup>() });
        root.AddText("Title", "Popup.NotEnergy.Title", TextStyle.Heading, 520).At(0, 100);
        root.AddIcon("Icon", "icons/stamina", 90).At(-260, 10);
        panel._sliderEnergy = root.AddBar("Energy", UIColor.Yellow, 460, 48).At(30, 10);
        panel._labelTime = root.AddValue("Time", "", TextStyle.Heading, 400).At(0, -80);
        root.AddCloseButton(panel.Hide);
        return panel;
    }

    private void Refresh()
    {
        _param = _item?.data.GetParam(ParamType.Timer);
        // Without an item the bar shows 0 of 5.
        _sliderEnergy.SetData(
            _item?.amount ?? 0,
            (int?)_item?.data.listParams.ValueOf(ParamType.Max) ?? DefaultCapacity
        );
    }
}
