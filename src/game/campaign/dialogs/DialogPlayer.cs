/*
 * Builds every panel of a sub-dialog up front, inactive, and then walks through them by index.
 * Show checks the data, creates the panels and schedules the mask and the first panel. From then
 * on clicks on the mask drive the dialog: a click completes a running opening, moves on to the
 * next panel, or after the last one fades the mask and closes. The completion callback runs when
 * the last panel has closed after such a click, while DestroyDialog ends a running dialog without
 * calling it.
 */
namespace Hexhold.Campaigns;

/// <summary>Plays one dialog, a panel for each click. It keeps real time, since the battle behind it is paused.</summary>
public sealed class DialogPlayer : Component
{
    public static readonly Template<DialogPlayer> Template = new(Build);

    /// <summary>Over a battle and its interface, under the popups.</summary>
    private const int CameraDepth = 6;

    internal DialogsSettings? _settings;
    internal Camera _camera = null!;
    internal RectObject _parentForPanels = null!;
    internal ScreenMaskController _screenMask = null!;
    internal PopupSoundController? popupSoundController;
    internal bool _activateMaskOnInit;
    internal float _maskShowDelay = 2.5f;
    internal float _dialogShowDelay = 3;
    internal bool _allowAnimationSkipping;
    internal float _skippingDelay;
    internal bool _allowPanelsOverlapping;
    internal bool _uppercaseCharacterNames;

    /// <summary>
    /// Show adds to this list and neither clears it nor resets the index, so an instance serves one
    /// dialog.
    /// </summary>
    private readonly List<DialogPanel> _dialogPanels = [];
    private bool _isInitialized;
    private bool _isDialogCompleted;
    private Action? _notifyCaller_onDialogCompleted;
    private float _panelOpeningStartTime;
    /// <summary>
    /// Stands before the first panel, so CurrentPanel is null during the initial delay and clicks
    /// have no effect yet.
    /// </summary>
    private int _currentPanelIndex = -1;

    private DialogPanel? CurrentPanel => _dialogPanels.ElementAtOrDefault(_currentPanelIndex);

    /// <summary>False, with the reason in the log, when there is nothing to play.</summary>
    public bool Show(
        int campaignIndex,
        int missionIndex,
        Action? dialogCompletedCallback,
        bool skipInitialDelay,
        int subDialogNumber
    )
    {
        if (_settings is null || _camera is null || _parentForPanels is null || _screenMask is null)
        {
            Object.SetActive(false);
            return Fail(nameof(DialogPlayer) + ": Missing inspector settings.");
        }
        var whose = $"campaign={campaignIndex}, mission={missionIndex}";
        if (_settings.GetDialogItems(campaignIndex, missionIndex) is not { } items)
            return Fail("Can't get dialog items: " + whose);
        // Both positions are inclusive. With five items and a sub-dialog flag on item 3, number 0
        // gives 0 to 2, number 1 gives 3 to 4, and number 2 is not found.
        if (DialogsSettings.FindSubDialog(items, subDialogNumber) is not var (start, end))
            return Fail($"Sub-Dialog {subDialogNumber} not found: {whose}");
        for (var i = start; i <= end; i++)
        {
            items[i].Init(campaignIndex, missionIndex, i);
            AddPanel(_settings, items[i], $"{whose}, item={i}");
        }
        // AddPanel logs and leaves out an item that it can't build, so a range with items may
        // still yield no panel. One bad item among good ones only shortens the dialog.
        if (_dialogPanels.Count == 0)
            return Fail("Empty dialog: " + whose);

        _notifyCaller_onDialogCompleted = dialogCompletedCallback;
        _camera.OrthographicSize = Camera.Main?.OrthographicSize ?? _camera.OrthographicSize;
        // With the flag set, the mask catches clicks from the start, before it has begun to fade
        // in.
        _screenMask.raycastTarget |= _activateMaskOnInit;
        _isInitialized = true;
        // Takes the shorter delay off both, which keeps the gap between them. With 2.5 and 3, the
        // mask starts at 0 and the first panel at 0.5.
        var skipped = skipInitialDelay ? Math.Min(_maskShowDelay, _dialogShowDelay) : 0;
        this.After(_maskShowDelay - skipped, () => _screenMask.TweenMaskStateTo(true), TimeBase.Real);
        this.After(_dialogShowDelay - skipped, OpenNextPanel, TimeBase.Real);
        popupSoundController?.PlayShow();
        return true;
    }

    public void OnScreenMaskClicked()
    {
        // A closing panel ignores clicks, as its successor is already on the way and a second
        // click would skip a speech.
        if (_isDialogCompleted || CurrentPanel is not { isClosing: false } panel)
            return;
        if (panel.isOpening)
        {
            // With a delay of 0.1, a click 0.05 after the start of the opening does nothing, and
            // one after 0.15 completes it. Neither moves on to the next speech.
            if (_allowAnimationSkipping && Time.Real - _panelOpeningStartTime >= _skippingDelay)
                panel.CompleteOpenAnimation();
        }
        else if (_dialogPanels.ElementAtOrDefault(_currentPanelIndex + 1) is { } next)
        {
            // Only portraits that differ in the next panel are closed. AddPanel compares the same
            // pair for the opening flags, so a portrait that stays is animated on neither side of
            // the change.
            var (left, right) = (next.leftAvatar != panel.leftAvatar, next.rightAvatar != panel.rightAvatar);
            // Without overlapping, the next panel opens from the closing callback; with it, both
            // animations run together.
            panel.CloseAndDisable(left, right, _allowPanelsOverlapping ? null : OpenNextPanel);
            if (_allowPanelsOverlapping)
                OpenNextPanel();
        }
        else
        {
            // Set before closing, because the callback may run inside CloseAndDisable and lead to
            // DestroyDialog, which must then find the dialog finished and destroy the object
            // directly.
            _isDialogCompleted = true;
            if (!Tutor.isTutorActive)
                _screenMask.TweenMaskStateTo(false);
            panel.CloseAndDisable(true, true, _notifyCaller_onDialogCompleted);
        }
    }

    /// <summary>A dialog that is still running closes its panel first.</summary>
    public void DestroyDialog()
    {
        var isRunning = _isInitialized && !_isDialogCompleted;
        _isDialogCompleted = true;
        // If the panel is already closing, this call replaces its callback, so the next panel is
        // not opened and the object is destroyed instead. Before the first panel there is nothing
        // to close, and the object goes at once.
        if (isRunning && CurrentPanel is { } panel)
            panel.CloseAndDisable(true, true, () => Object.Destroy());
        else
            Object.Destroy();
        if (isRunning)
            popupSoundController?.PlayClose();
    }

    private static bool Fail(string reason)
    {
        Log.Error(reason);
        return false;
    }

    private static DialogPlayer Build()
    {
        var root = new SceneObject(nameof(DialogPlayer));
        var camera = Camera.BuildForUi("DialogCamera", CameraDepth);
        camera.Object.SetParent(root);
        var canvas = Canvas.Build("Dialog", camera).Rect;
        canvas.SetParent(root);
        var mask = canvas.AddImage("Mask", "ui/white").Tinted(Theme.Navy.WithAlpha(0.4f)).Stretch();
        var player = root.Add(
            new DialogPlayer
            {
                _settings = DataManager.DataSettings.dialogs,
                _camera = camera,
                _screenMask = mask.Object.Add(new ScreenMaskController { _maskGraphic = mask }),
                _parentForPanels = canvas.AddRect("Panels").Stretch(),
                popupSoundController = root.Add(PopupSoundController.Usual()),
                _activateMaskOnInit = true,
                _allowAnimationSkipping = true,
                _skippingDelay = 0.1f,
            }
        );
        mask.Object.Add<PointerRelay>().Click += _ =>
        {
            // A slow double click would pass the next speech, too, as soon as it has opened.
            if (!Pointer.IsDoubleClick)
                player.OnScreenMaskClicked();
        };
        return player;
    }

    /// <summary>The side that does not speak keeps the portrait that it had.</summary>
    private void AddPanel(DialogsSettings settings, DialogItem item, string place)
    {
        if (item.panelTemplate is null)
        {
            Fail("Missing panel template for dialog item: " + place);
            return;
        }
        if (settings.GetDialogCharacter(item.characterId) is not { } speaker)
        {
            Fail($"Invalid character id for dialog item: {place}, id={item.characterId}");
            return;
        }
        // The last panel that was really added, so a left-out item has no influence. If A speaks
        // on the right and then B on the left, the second panel shows both, but only its left
        // portrait counts as changed.
        var previous = _dialogPanels.LastOrDefault();
        var right = item.isRightSideAvatar ? speaker.avatar : previous?.rightAvatar;
        var left = item.isRightSideAvatar ? previous?.leftAvatar : speaker.avatar;
        var name = Texts.Get(speaker.nameKey);
        var panel = item.panelTemplate.Instantiate(_parentForPanels);
        panel.Init(
            right,
            left,
            right != previous?.rightAvatar,
            left != previous?.leftAvatar,
            _uppercaseCharacterNames ? name.ToUpperInvariant() : name,
            Texts.Get(item.textKey),
            item.isRightSideAvatar
        );
        panel.Object.SetActive(false);
        _dialogPanels.Add(panel);
    }

    private void OpenNextPanel()
    {
        // Moves from -1 to 0 on the first call. There is no range check: OnScreenMaskClicked makes
        // sure that a next panel exists, and Show that there is a first.
        var panel = _dialogPanels[++_currentPanelIndex];
        _panelOpeningStartTime = Time.Real;
        panel.Object.SetActive(true);
        panel.Open(null);
    }
}
