namespace Hexhold.Tutoring;

/// <summary>Remembers that the tutorial is behind the player.</summary>
public static class TutorProgressStorage
{
    public const string FILENAME = "0f6d0404ca6f777a91f676b262632d02_40";

    private const string CompletedKey = "IsTutorialCompleted_40";

    public static bool IsTutorialCompleted() => Prefs.GetInt(CompletedKey, 0) == 1;

    /// <summary>A new realm has the whole tutorial before it; the old one's steps are set aside.</summary>
    public static void StartOver(string reason)
    {
        FilePrefs.SetAside(FILENAME, reason);
        Prefs.DeleteKey(CompletedKey);
        Prefs.Save();
    }

    public static void MarkTutorialAsCompleted()
    {
        Prefs.SetInt(CompletedKey, 1);
        Prefs.Save();
    }
}
