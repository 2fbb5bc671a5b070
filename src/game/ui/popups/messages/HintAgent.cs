namespace Hexhold.UI;

/// <summary>Makes a click on its control open the hint bubble.</summary>
public sealed class HintAgent : Component
{
    public string text = "";

    /// <summary>When set, the text comes from the tables.</summary>
    public string key = "";

    private Button? _button;

    public static void SetText(Component target, string text) => target.GetInChildren<HintAgent>(true)?.SetData(text);

    protected override void OnCreate() => Init();

    public void SetData(string value)
    {
        text = value;
        Init();
    }

    public void Init()
    {
        if (_button != null)
            return;
        _button = Object.GetOrAdd<Button>();
        _button.Clicked += OnHintClick;
    }

    public void OnHintClick()
    {
        if (key.Length > 0)
            text = Texts.Get(key);
        PopupManager.ShowPopup<UIHint>().Init(Rect, text);
    }
}
