namespace Hexhold.Tutoring;

/// <summary>Remembers that the tutorial is behind the player.</summary>
public static class TutorProgressStorage
{
    private const string CompletedKey = "IsTutorialCompleted_40";

    public static bool IsTutorialCompleted() => Prefs.GetInt(CompletedKey, 0) == 1;

    public static void MarkTutorialAsCompleted()
    {
        Prefs.SetInt(CompletedKey, 1);
        Prefs.Save();
    }
}
