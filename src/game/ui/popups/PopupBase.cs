namespace Hexhold.UI;

/// <summary>Base of every popup and HUD panel: shown once, closed once, then destroyed.</summary>
public class PopupBase : Component
{
    private readonly Signal<int> _onShowStart = new();
    private readonly Signal<Nothing> _onShowEnd = new();
    private readonly Signal<int> _onCloseStart = new();
    private readonly Signal<Nothing> _onCloseEnd = new();
    private bool _isClosed;

    public bool isShow;
    internal bool _isCustomCanvasScalerSettings;
    protected internal PopupAttributes _attributes = new();

    /// <summary>Closed together with this popup when that is asked for.</summary>
    public PopupBase? Parent;
    public RenderTexture? BackgroundTexture;

    public Observable<int> OnShowStart => _onShowStart.Take(1);
    public Observable<Nothing> OnShowEnd => _onShowEnd.Take(1);
    public Observable<int> OnCloseStart => _onCloseStart.Take(1);
    public Observable<Nothing> OnCloseEnd => _onCloseEnd.Take(1);
    public PopupAttributes Attributes => _attributes;
    public bool hasBackground => BackgroundTexture != null;
    public bool isCustomCanvasScalerSettings => _isCustomCanvasScalerSettings;

    /// <summary>False for a panel that is as much a part of the scene as what it labels.</summary>
    protected internal virtual bool DampsMusic => true;

    /// <summary>Closing has begun; the popup may still be animating out.</summary>
    public bool IsClosing { get; private set; }

    public virtual void Show()
    {
        PopupManager.ApplyScalerSettings(this);
        _onShowStart.OnNext(Id);
        Get<PopupAnimator>()?.Show(() => _onShowEnd.OnNext(default));
        Get<PopupSoundController>()?.PlayShow();
        isShow = true;
        UIEvents.PopupOpen.Send();
    }

    /// <summary>Does what the popup's own way out does, and tells whether it has one.</summary>
    protected internal virtual bool Escape()
    {
        var button = GetInChildren<EscapeButton>();
        button?.Press();
        return button != null;
    }

    public void Close() => Close(false);

    /// <summary>Closes with animation and sound.</summary>
    public void Close(bool withParent)
    {
        if (!BeginClosing())
            return;
        if (withParent && Parent.IsAlive())
            Parent.Close(true);

        var sounds = Get<PopupSoundController>();
        if (Get<PopupAnimator>() is { } animator)
        {
            // What pays must not do so twice, and the next click is meant for what lies beneath.
            Object.GetOrAdd<AlphaGroup>().BlocksRaycasts = false;
            animator.Close(OnClosed);
        }
        else
            OnClosed();
        if (isShow)
            sounds?.PlayClose();
    }

    public void CloseImmediately() => Destroy(false);

    /// <summary>Closes at once, without animation or sound.</summary>
    public void Destroy(bool withParent)
    {
        BeginClosing();
        if (withParent && Parent.IsAlive())
            Parent.Destroy(true);
        OnClosed();
    }

    /// <summary>Announces the start of closing; false when that has already happened.</summary>
    private protected bool BeginClosing()
    {
        if (IsClosing)
            return false;
        IsClosing = true;
        _onCloseStart.OnNext(Id);
        return true;
    }

    private void OnClosed()
    {
        if (_isClosed)
            return;
        _isClosed = true;
        _onCloseEnd.OnNext(default);
        _onShowStart.Dispose();
        _onShowEnd.Dispose();
        _onCloseStart.Dispose();
        _onCloseEnd.Dispose();
        Object.SetActive(false);
        Object.Destroy();
    }
}
