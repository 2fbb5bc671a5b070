namespace Hexhold.Tutoring;

/// <summary>The templates that singletons are made from, by the names in their configured paths.</summary>
public static class TemplateResources
{
    public const string Folder = "Assets/Resources/";
    public const string Extension = ".layout";

    internal static Dictionary<string, Template> ByName { get; } =
        new()
        {
            [Tutor.ResourceName] = Tutor.Template,
            [TutorScreenMaskRenderer.ResourceName] = TutorScreenMaskRenderer.Template,
        };

    public static string PathOf(string name) => Folder + name + Extension;

    /// <summary>Null for a path outside the folder, with another extension or of no template.</summary>
    public static Template? Load(string? path) =>
        path is not null
        && path.StartsWith(Folder, StringComparison.Ordinal)
        && path.EndsWith(Extension, StringComparison.Ordinal)
            ? ByName.GetValueOrDefault(path[Folder.Length..^Extension.Length])
            : null;
}
