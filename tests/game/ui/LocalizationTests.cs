/*
 * Looks up texts in a comma separated table, steps through languages with the options selector and
 * restores the stored choice. The current language and its change event are static, so a step
 * starts from what the one before it left. Handlers hooked to the event stay there until they are
 * removed.
 */
namespace Hexhold.Tests.UI;

public sealed class LocalizationTests : UiTest
{
    private int _announcements;

    /// <summary>
    /// The key joins Kind, Id and Field. In order: empty cells take over the values above them,
    /// quotes protect a comma, a surplus cell in front does no harm, the first of two equal keys
    /// wins, and a row that is too short gives no value.
    /// </summary>
    [Theory]
    [InlineData("1,Item,12,Name,Sword,Mech|2,,,Desc,A blade,Klinok", "Item12Desc", "Klinok")]
    [InlineData("1,Item,12,Name,Sword,\"Mech, bolshoy\"", "Item12Name", "Mech, bolshoy")]
    [InlineData("extra,1,Item,12,Name,Sword,Mech", "Item12Name", "Mech")]
    [InlineData("1,Item,12,Name,Sword,Mech|2,Item,12,Name,Axe,Topor", "Item12Name", "Mech")]
    [InlineData("Item,12,Name,Sword||", "Item12Name", "Item12Name")]
    public void TheTableGivesTheColumnOfTheLanguageOrElseTheKey(string lines, string key, string expected)
    {
        var localization = new GameLocalizationObject
        {
            fileLocalization = "No,Kind,Id,Field,en,ru\r\n" + lines.Replace("|", "\r\n"),
        };
        localization.InitMapLocalization("ru");
        Assert.Equal(expected, localization.GetValueByKey(key));
    }

    [Fact]
    public void TheSelectorAnnouncesEveryLanguageThatDiffersFromTheLastOneAnnounced()
    {
        UIEvents.LanguageChanged.Subscribe(CountAnnouncement);
        var panel = new RectObject("Options");
        var selector = PopupOptions_LanguageSelector.AddTo(panel);
        panel.SetParent(NewCanvas());

        // The choice is announced when the panel is covered, not on a click, so a step forward and
        // one back cancel out.
        void Cover()
        {
            panel.SetActive(false);
            panel.SetActive(true);
        }

        selector.OnButtonNextLanguageClicked();
        selector.OnButtonPreviousLanguageClicked();
        Cover();
        Assert.Equal(0, _announcements);

        selector.OnButtonNextLanguageClicked();
        selector.OnButtonNextLanguageClicked();
        Cover();
        Assert.Equal((1, "ru"), (_announcements, Texts.DefaultLanguage));

        selector.OnButtonPreviousLanguageClicked();
        Cover();
        Assert.Equal((2, "en"), (_announcements, Texts.DefaultLanguage));
    }

    [Fact]
    public void TheEncipheredStoreBringsBackTheLanguageLastChosen()
    {
        _ = new LanguageCodeModel();
        Texts.SetLanguage("ru");
        // Unhooked so that "en" is not saved and the next model has to bring back "ru".
        Texts.LanguageChanged -= LanguageCodeModel.SaveLanguage;
        Texts.SetLanguage("en");

        _ = new LanguageCodeModel();
        Texts.LanguageChanged -= LanguageCodeModel.SaveLanguage;

        Assert.Equal("ru", Texts.Language);
        Assert.NotEqual("ru", Prefs.GetString(LanguageCodeModel.LanguageCodeStr));
    }

    private void CountAnnouncement() => _announcements++;
}
