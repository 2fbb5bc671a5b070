namespace Hexhold.UI;

/// <summary>The popups that the running game never opens. They lie in their areas' legacy folders.</summary>
public static class LegacyPopups
{
    public static IReadOnlyList<Template> Templates => [];
}
