namespace Hexhold.Workbench;

/// <summary>Runs every <see cref="IContentCheck"/>, and fails if any finds a problem.</summary>
internal sealed class ContentCheck : Journey
{
    public override string Name => "content";

    protected override Action[] Launches => [RunAll];

    private static void RunAll()
    {
        foreach (var check in Catalogue.Of<IContentCheck>())
        {
            var name = check.GetType().Name;
            try
            {
                Launch.Current.Folder.AddFindings([.. check.Run().Select(problem => $"{name}: {problem}")]);
            }
            catch (GameDesignException fault)
            {
                // The data cannot even be loaded, and the other checks would only repeat it.
                Launch.Current.Folder.AddFindings([fault.Message]);
                return;
            }
            catch (Exception failure)
            {
                Launch.Current.Folder.AddFindings([$"{name}: {failure}"]);
            }
        }
    }
}
