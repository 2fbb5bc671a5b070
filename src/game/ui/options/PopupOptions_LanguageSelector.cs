/*
 * Lets the player step through Texts.Languages with two arrow buttons. AddTo builds the row and
 * fills the label and button fields; each click goes through Select, which checks the index,
 * refreshes the row and applies the language. The wider announcement waits for OnDisable, which
 * compares the current index with the one last announced.
 */
namespace Hexhold.UI;

/// <summary>
/// Steps through the languages. Labels change at once; the names of things follow when the panel goes away.
/// </summary>
public sealed class PopupOptions_LanguageSelector : Component
{
    private Label _languageText = null!;
    private ImprovedButton _leftButton = null!;
    private ImprovedButton _rightButton = null!;

    /// <summary>The language that the rest of the game was last told of.</summary>
    private int _startCultureIndex;
    private int _currentCultureIndex;

    protected override void OnCreate()
    {
        _startCultureIndex = _currentCultureIndex = GameLocalizationObject.GetCultureIndex(Texts.Language);
        UpdateSelector();
    }

    protected override void OnDisable()
    {
        // Stepping from index 0 to 1 and back to 0 announces nothing, however many clicks it took.
        if (_currentCultureIndex == _startCultureIndex)
            return;
        // A popup that another one covers is disabled too and may come back, so the index just
        // announced becomes the new starting point; otherwise the next disabling would send the
        // same change again.
        _startCultureIndex = _currentCultureIndex;
        Texts.DefaultLanguage = Texts.Language;
        UIEvents.LanguageChanged.Send();
    }

    public void OnButtonPreviousLanguageClicked() => Select(_currentCultureIndex - 1);

    public void OnButtonNextLanguageClicked() => Select(_currentCultureIndex + 1);

    public void UpdateSelector()
    {
        _languageText.Text = Texts.Languages[_currentCultureIndex].NativeName;
        _leftButton.interactable = _currentCultureIndex > 0;
        _rightButton.interactable = _currentCultureIndex < Texts.Languages.Count - 1;
    }

    internal static PopupOptions_LanguageSelector AddTo(RectObject column)
    {
        var row = column.AddOptionRow("Language", "icons/language");
        var selector = row.Add<PopupOptions_LanguageSelector>();
        var plate = row.AddPanel("Current", "ui/pill", 360f, 68f).Anchor(Align.Right).At(-56f, 0f);
        selector._languageText = plate.AddValue("NativeName", "", TextStyle.Light, 250f).At(0f, 2f);
        selector._leftButton = plate
            .AddRoundButton("Previous", "icons/arrow_left", selector.OnButtonPreviousLanguageClicked, 84f, UIColor.Blue)
            .At(-174f, 0f);
        selector._rightButton = plate
            .AddRoundButton("Next", "icons/arrow_right", selector.OnButtonNextLanguageClicked, 84f, UIColor.Blue)
            .At(174f, 0f);
        return selector;
    }

    private void Select(int index)
    {
        // The arrows do not wrap around: with 5 languages, index 4 is the last, and a step to 5 or
        // to -1 is ignored.
        if (index < 0 || index >= Texts.Languages.Count)
            return;
        _currentCultureIndex = index;
        UpdateSelector();
        GameLocalizationObject.Choose(Texts.Languages[index].Code);
    }
}
