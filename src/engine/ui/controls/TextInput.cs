namespace Hexhold.Engine;

/// <summary>A line of text that the player types. A click gives it the keyboard.</summary>
public class TextInput : Selectable, IPointerClickHandler
{
    private const float BlinkSeconds = 0.5f;

    private static TextInput? _focused;

    private string _text = "";
    private bool _showsCaret;

    public event Action<string>? Changed;

    /// <summary>Raised by the Enter key.</summary>
    public event Action<string>? Submitted;

    /// <summary>Cut to <see cref="CharacterLimit"/>.</summary>
    public string Text
    {
        get => _text;
        set
        {
            value = CharacterLimit > 0 && value.Length > CharacterLimit ? value[..CharacterLimit] : value;
            if (value == _text)
                return;
            _text = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows the text and the caret.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>0 is no limit.</summary>
    public int CharacterLimit { get; set; }

    public bool IsFocused => _focused == this;

    /// <summary>Takes the keyboard from any other input.</summary>
    public void Focus() => _focused = this;

    public void OnPointerClick(PointerEvent e) => Focus();

    protected override void OnEnable() => Show();

    protected override void Update()
    {
        if (IsFocused && IsUsable)
            ReadKeys();
        var showsCaret = IsFocused && (int)(Time.Unscaled / BlinkSeconds) % 2 == 0;
        if (showsCaret == _showsCaret)
            return;
        _showsCaret = showsCaret;
        Show();
    }

    private void ReadKeys()
    {
        if (Input.KeyDown(Key.Backspace) && _text.Length > 0)
            Text = _text[..^1];
        // Angle brackets would turn into tags wherever the text is shown.
        foreach (var character in Input.TypedText)
        {
            if (Font.Has(character) && character is not ('<' or '>'))
                Text += character;
        }
        if (Input.KeyDown(Key.Enter))
            Submitted?.Invoke(_text);
    }

    // The hidden caret keeps its width, so that centred text does not jump as it blinks.
    private void Show()
    {
        Label?.Text = _text + (_showsCaret ? "|" : "<color=#00000000>|</color>");
        Placeholder?.Enabled = _text.Length == 0;
    }
}
