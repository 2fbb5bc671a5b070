namespace Hexhold.UI;

/// <summary>A bubble of text beside a control; it leaves after a while, or at any click.</summary>
public sealed partial class UIHint : PopupBase
{
    private const string ShowParameter = "show";
    private const float PanelWidth = 600f;
    private const float TextPadding = 16f;
    private const float Gap = 8f;

    /// <summary>For a control at the top left, top right, bottom left and bottom right of the screen.</summary>
    private RectObject[] _panels = [];

    /// <summary>For a bubble below its control, and above it.</summary>
    private SceneObject[] _arrows = [];
    private Animator _animator = null!;
    private readonly float _timeShowing = 5f;
    private float _timer;

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = false;
        _attributes.DisableCameras = false;
    }

    protected override void Update()
    {
        if (_timer <= 0f)
            return;
        _timer = Input.MouseDown ? 0f : _timer - Time.UnscaledDelta;
        if (_timer <= 0f)
            _animator.SetBool(ShowParameter, false);
    }

    // A bubble that a popup has covered must not come back when that popup closes.
    protected override void OnDisable()
    {
        if (isShow && !IsClosing)
            Runtime.NextFrame(() => this.OrNull()?.OnClose());
    }

    public void Init(RectObject rt, string? text)
    {
        // The bubble stays on the popup canvases, so it neither dies with a scene nor shrinks with a world camera.
        var control = rt.ScreenRect;
        var centre = control.Center - new Vector2(Screen.Width, Screen.Height) / 2f;
        var isBelow = centre.Y > 0f;
        var distance = Gap + control.Height / 2f;
        Object.LocalScale = Vector3.One;
        Log.Info("Init UiHint");
        Rect.AnchoredPosition = centre + new Vector2(0f, isBelow ? -distance : distance);

        _arrows[0].SetActive(isBelow);
        _arrows[1].SetActive(!isBelow);
        var panel = _panels[(isBelow ? 0 : 2) + (centre.X < 0f ? 0 : 1)];
        foreach (var each in _panels)
            each.SetActive(each == panel);
        Fill(panel, text);

        _timer = _timeShowing;
        _animator.SetBool(ShowParameter, true);
    }

    public void OnClose() => Destroy(true);

    private static void Fill(RectObject panel, string? text)
    {
        if (panel.GetInChildren<Label>(true) is not { } label)
            return;
        if (!string.IsNullOrEmpty(text))
            label.Text = text;
        panel.SizeDelta = new Vector2(PanelWidth, (int)label.PreferredSize.Y + 2f * TextPadding);
    }
}
