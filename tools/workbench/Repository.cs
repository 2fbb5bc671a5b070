namespace Hexhold.Workbench;

/// <summary>Places in the working copy.</summary>
internal static class Repository
{
    public static string Root => Path.GetDirectoryName(Content.Root)!;

    public static string Artifacts => Path.Combine(Root, "artifacts");
}
