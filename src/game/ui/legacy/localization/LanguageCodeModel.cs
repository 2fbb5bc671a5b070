/*
 * Picks the language when constructed: the stored one, or the device's if the stored text has no
 * length, or en if Texts does not list that code. From then on each change of language is saved.
 */
namespace Hexhold.UI;

/// <summary>A second store of the chosen language, which keeps it enciphered among the preferences.</summary>
public sealed class LanguageCodeModel
{
    public const string LanguageCodeStr = "5bea079fccebdc24cb756d8b5f8b133f";
    public const string DefaultLanguageCode = "en";

    public LanguageCodeModel()
    {
        var stored = Prefs.GetString(LanguageCodeStr, "");
        var wanted = stored.Length == 0 ? Texts.DeviceLanguage : BlowFish.Decrypt(stored);
        Texts.SetLanguage(
            Texts.Languages.Select(language => language.Code).FirstOrDefault(code => code == wanted)
                ?? DefaultLanguageCode
        );
        // Subscribed last, so that the choice made above does not itself trigger this save.
        Texts.LanguageChanged += SaveLanguage;
    }

    public static void SaveLanguage() => Prefs.SetString(LanguageCodeStr, BlowFish.Encrypt(Texts.Language));
}
