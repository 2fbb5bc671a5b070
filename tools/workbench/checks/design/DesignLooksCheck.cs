/*
 * Builds the looks that buildings, items and heroes refer to, then searches the design texts for
 * keys left without a translation. Breaches instantiates the looks first, then tests the line ends
 * of the text file, and only if these hold does Untranslated run for each language. Each of those
 * runs fills the texts in the shared Data anew before it reads them.
 */
using System.Text.RegularExpressions;

namespace Hexhold.Workbench;

/// <summary>Every definition has its texts in every language, and every look of it can be built.</summary>
internal sealed partial class DesignLooksCheck : DesignCheck
{
    protected override IEnumerable<string> Breaches()
    {
        BuildLooks();
        // With every CR LF removed, a remaining LF stood alone: "a\r\nb\nc" becomes "ab\nc" and is
        // refused. Returning here leaves out the missing keys that would only follow from skipped
        // lines.
        if (Content.ReadText("text/design.csv").Replace("\r\n", "").Contains('\n'))
            return ["text/design.csv has a line that does not end in CR LF, and its reader skips that one"];
        return [.. Texts.Languages.SelectMany(language => Untranslated(language.Code))];
    }

    // Building a look asks for its sprites, and the missing ones are listed after all checks.
    private static void BuildLooks()
    {
        IEnumerable<Template?> looks =
        [
            .. Data
                .builds.SelectMany(building => building.levels)
                .SelectMany(level => new[] { level.mapTemplate, level.constructionTemplate }),
            .. Data.items.SelectMany(item => item.templateSetting).Select(set => set.equipmentTemplate),
            .. Data.heroes.Select(hero => hero.characterAnimator),
        ];
        // OfType drops definitions without a look, and Distinct builds a template that several of
        // them share only once.
        var detached = new SceneObject("Looks");
        foreach (var look in looks.OfType<Template>().Distinct())
            look.InstantiateObject(detached);
    }

    private static List<string> Untranslated(string language)
    {
        // The current language is shared state, so it is put back as soon as the design texts are
        // filled.
        var before = Texts.Language;
        Texts.SetLanguage(language);
        new GameLocalizationObject().UpdateLanguage();
        Texts.SetLanguage(before);
        IEnumerable<string> texts =
        [
            .. Data.items.SelectMany(item => new[] { item.info.name, item.info.desc }),
            .. Data.heroes.SelectMany(hero => new[] { hero.info.name, hero.info.history }),
            .. Data.units.SelectMany(unit => new[] { unit.name, unit.desc }),
            .. Data.builds.SelectMany(building => new[] { building.name, building.descTitle, building.desc }),
            .. Data.hexs.SelectMany(hex => new[] { hex.name, hex.desc }),
            .. Data.listBaseParams.SelectMany(param => new[] { param.name, param.desc }),
            .. Data.shopItems.SelectMany(offer =>
                new[] { offer.info.name, offer.info.fullDesc, offer.info.includesDesc }
            ),
            .. Data.tasks.Select(task => task.taskDescription),
            .. Data.hints.Select(hint => hint.text),
        ];
        return
        [
            .. texts
                .Where(text => BareKey().IsMatch(text))
                .Select(key => $"text/design.csv lacks {key} in '{language}'"),
        ];
    }

    /// <summary>
    /// An untranslated text still is its key. At least one character must stand between prefix and
    /// ending, so "ItemSwordName" matches and "ItemName" does not.
    /// </summary>
    [GeneratedRegex(@"^(Item|Hero|Unit|Build|Hex|Param|Hint|ShopItem|Task)[\w ]+(Name|Desc|Title|Text)$")]
    private static partial Regex BareKey();
}
