namespace Hexhold.Workbench;

/// <summary>Finds the workbench's journeys, checks and the like, so that adding a file is enough to add one.</summary>
internal static class Catalogue
{
    public static IEnumerable<T> Of<T>() =>
        typeof(Catalogue)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (T)Activator.CreateInstance(type, nonPublic: true)!);
}
