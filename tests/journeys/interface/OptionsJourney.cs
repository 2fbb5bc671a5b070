/*
 * Changes the options in one launch and checks in the next two that the choices were kept. The
 * first launch sets name, sounds and language and remembers the money item's translated name; the
 * second compares these with what it finds, turns the language back and crashes; the third expects
 * English. The launches therefore depend on their order and on the saves left by the one before.
 * The options popup is passed on as an object, so that a step can tell whether it is hidden or
 * gone.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The options, the name editor, a hint and a confirmation; the choices last over a restart.</summary>
public sealed class OptionsJourney : Journey
{
    private const string PlayerName = "Łüї";

    private static readonly Vector2 BesideThePopup = new(60f, 540f);

    public override string Name => "options";

    protected override Action[] Launches => [ChangeEverything, FindItKept, () => StartInLanguage("en")];

    private static float MusicVolume => SoundManager.GetSoundTypeVolume(SoundTypes.Music);
    private static string MoneyName => DataManager.DataSettings.GetBaseItem((int)BaseItem.Money)!.info.name;
    /// <summary>
    /// Looks the knob up at each read, so the value follows the slide between -62 (off) and 62
    /// (on).
    /// </summary>
    private static float KnobX => ((RectObject)Find("Sounds/Switch/Knob")).AnchoredPosition.X;

    private static void ChangeEverything()
    {
        StartOnMap();
        var englishName = MoneyName;
        Assert.Equal(1f, MusicVolume);
        var music = AudioClips.Get("music_map");
        // Waits a second longer than the clip lasts; music that still plays then has started over.
        WaitSeconds(music.Length + 1f);
        Assert.True(SoundManager.IsPlaying(music), "The map's music does not go round.");
        var options = OpenOptions();
        Assert.True(options.hasBackground);
        // The open options halve the music, and closing them must bring it back to 1.
        Assert.Equal(0.5f, MusicVolume);
        Picture("options");

        Rename(options);
        SwitchSoundsOff();

        Click("Language/Next");
        Assert.Equal("Настройки", TextOf("PopupOptionsTown/Ribbon"));
        // The popup's own texts change at once, but the items keep their old names until the
        // options close.
        Assert.Equal(englishName, MoneyName);
        Picture("options-russian");

        ClickAt(BesideThePopup);
        WaitUntil(() => !options.IsAlive(), "the options to close");
        Assert.NotEqual(englishName, MoneyName);
        Assert.Equal(1f, MusicVolume);
        Assert.True(MapCamera.Enabled);
        // Kept for FindItKept, which runs in another launch and cannot see this one's variables.
        Remember("money", MoneyName);

        ReadAHint();
        DeclineWhilePaused();
    }

    private static void FindItKept()
    {
        StartOnMap();
        Assert.Equal(Recall<string>("money"), MoneyName);
        Assert.Equal(PlayerName, TextOf("Player/Plate/Name"));
        Assert.True(SoundManager.IsAllSoundsMuted(SoundGroups.SFX));
        Assert.False(SoundManager.IsAllSoundsMuted(SoundGroups.MUSIC));

        var options = OpenOptions();
        Assert.Equal(("Выкл", -62f), (TextOf("Sounds/Switch"), KnobX));
        // The double click must count once: off becomes on. Two toggles would end at off again.
        DoubleClick(PlaceOf("Sounds/Switch"));
        WaitSeconds(0.6f);
        Assert.Equal(("Вкл", 62f), (TextOf("Sounds/Switch"), KnobX));
        Click("Account/Social");
        WaitUntil(() => IsShown("SocialConnected"), "the account to be linked");
        WaitSeconds(0.6f);
        Picture("linked");
        Assert.False(Find("Account/Social").Require<Button>().Interactable);
        PressKey(Key.Escape);
        WaitUntil(() => !options.IsAlive(), "Escape to close the options");

        OpenOptions();
        Click("Language/Previous");
        // Only a short wait lies between the choice and the crash, so the third launch finds
        // English only if the choice was saved without a regular exit.
        WaitFrames();
        Crash();
    }

    private static void StartInLanguage(string code)
    {
        StartOnMap();
        Assert.Equal(code, Texts.Language);
    }

    private static PopupOptionsTown OpenOptions()
    {
        Click("Options");
        var options = WaitFor<PopupOptionsTown>();
        WaitSeconds(0.4f);
        return options;
    }

    private static void Rename(PopupOptionsTown options)
    {
        Click("ChangeName");
        var input = WaitFor<TextInput>();
        var save = Find("PopupChangeName/Change").Require<Button>();
        // The name editor hides the options without destroying them; saving the name must show the
        // same popup again.
        Assert.False(options.Object.IsActive);

        Click(input);
        while (input.Text.Length > 0)
            PressKey(Key.Backspace);
        // Two letters are too few and keep the button disabled. The third enables it, and the
        // space typed after it must be missing from the stored name.
        Type(PlayerName[..2]);
        Assert.False(save.Interactable);
        Type(PlayerName[2..] + " ");
        Assert.True(save.Interactable);
        Picture("name");

        Click(save);
        Assert.True(options.Object.IsActive);
        Assert.Equal(PlayerName, CoreManager.Instance.ServerManager.ProfileController.Model.Username.Value);
    }

    private static void SwitchSoundsOff()
    {
        Click("Sounds/Switch");
        WaitSeconds(0.2f);
        // After 0.2 s the knob is still on its way and the sounds are still on. After 0.6 s it
        // rests at -62 and the effects are muted.
        Assert.InRange(KnobX, -61f, 61f);
        Assert.False(SoundManager.IsAllSoundsMuted(SoundGroups.SFX));
        WaitSeconds(0.4f);
        Assert.Equal(-62f, KnobX);
        Assert.True(SoundManager.IsAllSoundsMuted(SoundGroups.SFX));
    }

    private static void ReadAHint()
    {
        var control = (RectObject)Find("Counters/Builders");
        Click(control);
        var hint = WaitFor<UIHint>();
        // The hint must outlast these 4.5 s, since its label is read next, and then go within one
        // more second.
        WaitSeconds(4.5f);
        Assert.True(hint.GetInChildren<Label>()!.Rect.ScreenRect.YMax < control.ScreenRect.YMin);
        Picture("hint");
        WaitUntil(() => !hint.IsAlive(), "the hint to leave by itself", 1f);

        Click(control);
        hint = WaitFor<UIHint>();
        ClickAt(BesideThePopup);
        // The limit of 0.5 s is far below the hint's own lifetime, so only the click can have
        // closed it.
        WaitUntil(() => !hint.IsAlive(), "a click to dismiss the hint", 0.5f);
    }

    private static void DeclineWhilePaused()
    {
        // With the time scale at 0 the popup must still grow to full size and take an answer, so
        // its animation may not depend on scaled time.
        Time.Scale = 0f;
        // Null means not yet answered, which the wait below must tell apart from the false that a
        // click beside the popup gives.
        bool? answer = null;
        var question = PopupManager
            .ShowPopup<PopupAcceptable>()
            .Init("Popup.ExitGame", "Popup.Yes", true, isYes => answer = isYes);
        WaitSeconds(0.4f);
        Assert.Equal(Vector3.One, question.Object.LocalScale);

        ClickAt(BesideThePopup);
        WaitUntil(() => answer != null, "the answer");
        Assert.False(answer);
        Time.Scale = 1f;
    }
}
