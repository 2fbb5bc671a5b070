/*
 * Shows a job as an icon that fills with colour over its grey copy, ringed by a dial. One SetData
 * overload follows an item, the other a craft job, which also takes over the click. The handler in
 * onClick doubles as the record of the mode, and ItemTimerView drives the fill and the text.
 */
namespace Hexhold.WorldScreens;

/// <summary>What a building is making: an icon that fills with colour, and a mark for each piece that it can store.</summary>
public sealed class UIBuildingProduceTimer : ItemTimerView
{
    /// <summary>
    /// The item with this base ID gets no charge marks.
    /// </summary>
    private const int UncountedItemID = 512;
    private static readonly Vector2 OverDragonStone = new(0, 280);

    public Action? onClick;

    private Image _icon = null!;
    private Image _iconGray = null!;
    private Image _progress = null!;
    private SceneObject _shine = null!;
    private SceneObject _rootCounter = null!;

    /// <summary>
    /// Delegates are equal when method and target match, so this holds while the craft handler is
    /// the one installed.
    /// </summary>
    private bool ShowsCraft => onClick == OnClickCraftItem;

    public static UIBuildingProduceTimer AddTo(RectObject parent)
    {
        var root = parent.AddRect("ProduceTimer").Sized(110, 110).Solid().Hidden();
        var timer = root.Add(new UIBuildingProduceTimer { _shine = root.AddShine(220) });
        root.AddDisc("Track", 110, Theme.Outline);
        timer._progress = root.AddDial("Dial", 104, Theme.Good);
        root.AddDisc("Plate", 88, Theme.Navy);
        timer._iconGray = root.AddIcon("Grey", null, 72);
        timer._iconGray.Material = Material.Grey;
        // The coloured icon covers the grey one as it fills, so grey remains where the job is not
        // yet done.
        timer._icon = root.AddIcon("Icon", null, 72).Filled(FillMethod.Vertical);
        timer._textTimer = root.AddValue("Time", "", TextStyle.LightSmall, 130).At(0, -56);
        timer._rootCounter = root.AddRow("Counters", 4, 26).At(0, 72);
        // The click goes through OnClick, which reads the handler at that moment, so it can be
        // replaced later.
        root.Clickable(timer.OnClick);
        return timer;
    }

    public void SetData(Item? item)
    {
        // Only the craft handler is dropped; one set by the owner stays. This must precede Follow,
        // whose ItemUpdate picks the icon by mode.
        if (ShowsCraft)
            onClick = null;
        if (item?.baseID == ItemIds.DragonFree)
            Rect.AnchoredPosition = OverDragonStone;
        _rootCounter.SetActive(item?.baseID != UncountedItemID);
        Follow(item);
    }

    public void SetData(CraftObject? craft)
    {
        // Set before Follow, so that ItemUpdate already picks the forge icon.
        onClick = OnClickCraftItem;
        _rootCounter.SetActive(false);
        Follow(craft?.IsValid() == true ? craft.item : null);
    }

    public override void ItemUpdate()
    {
        base.ItemUpdate();
        var (amount, max) = (_item?.amount ?? 0, (int)(_item?.GetParamValue(ParamType.Max) ?? 0));
        ChargeMarks.Show(_rootCounter, amount, max);
        _icon.Sprite = _iconGray.Sprite = ShowsCraft ? Sprites.Get("icons/forge") : _item?.itemInfo.icon;
        // It shines when the store is full and no timer runs, such as 3 of 3 with the timer at 0.
        // A missing timer counts as not running.
        _shine.SetActive(amount >= max && _paramTimer is not { value: > 0 });
    }

    public void OnClick() => onClick?.Invoke();

    public void OnClickCraftItem() => PopupManager.ShowPopup<PopupCraftNew>();

    private protected override void ShowProgress(float share) => _icon.FillAmount = _progress.FillAmount = share;
}
