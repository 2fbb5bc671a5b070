/*
 * Joins the popup classes, found by reflection, with the templates in the game's settings and in
 * LegacyPopups by type, and with the source files in legacy folders by bare file name. Run yields
 * at most one message for a popup, since the folder is compared only once the template count is
 * right.
 */
namespace Hexhold.Workbench;

/// <summary>Every popup class has one registered template: a legacy one if, and only if, it lies in a legacy folder.</summary>
internal sealed class PopupsCheck : IContentCheck
{
    public IEnumerable<string> Run()
    {
        var live = PopupsSettings.OfGame().listPopups.ToLookup(template => template.RootType);
        var legacy = LegacyPopups.Templates.ToLookup(template => template.RootType);
        var game = Path.Combine(Repository.Root, "src", "game");
        var inLegacyFolders = Directory
            .GetDirectories(game, "legacy", SearchOption.AllDirectories)
            .SelectMany(folder => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories))
            .Select(Path.GetFileNameWithoutExtension)
            .ToHashSet();
        var popups = typeof(PopupBase)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(PopupBase)));
        foreach (var popup in popups)
        {
            // A lookup returns an empty group for an absent key, so an unregistered popup counts 0
            // without a null test. One that stands in both lists counts 2.
            var templates = live[popup].Count() + legacy[popup].Count();
            if (templates != 1)
                yield return $"{popup.Name} has {templates} registered templates instead of one";
            else if (legacy.Contains(popup) != inLegacyFolders.Contains(popup.Name))
                yield return $"{popup.Name} must both lie in a legacy folder and be listed in {nameof(LegacyPopups)}, or neither";
        }
    }
}
