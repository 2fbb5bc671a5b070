namespace Hexhold.Journeys;

/// <summary>A chapter of the gallery "legacy", which shows and works the screens that no player reaches.</summary>
public abstract class LegacyGallery(string chapter) : Gallery
{
    public sealed override string Name => $"legacy/{chapter}";

    protected sealed override Action[] Launches => [Show];

    /// <summary>Starts the game, and shows the chapter's screens.</summary>
    protected abstract void Show();

    /// <summary>Starts on the map with the old popups at hand, which the game itself cannot open.</summary>
    protected static void StartOnMap()
    {
        MapSteps.StartOnMap();
        PopupManager.instance._popupsSettings.listPopups.AddRange(LegacyPopups.Templates);
    }
}
