namespace Hexhold.Tutoring;

/// <summary>The game's view of the tutorial. No lessons exist yet, so it never becomes active.</summary>
public sealed class Tutor : Component
{
    private static readonly Signal<string> _customMessages = new();

    public static Tutor? instance { get; private set; }

    public static bool isTutorActive =>
        instance.IsAlive() && instance.Enabled && !TutorProgressStorage.IsTutorialCompleted();

    /// <summary>The moments that the game reports for lessons to wait on.</summary>
    public static Observable<string> customMessages => _customMessages;

    /// <summary>Tells whether a tutorial is there to guide the player.</summary>
    public static bool Initialize() => isTutorActive;

    public static void Deactivate()
    {
        if (instance.IsAlive())
            instance.Enabled = false;
    }

    public static void SendCustomMessage(string message) => _customMessages.OnNext(message);

    protected override void OnCreate() => instance = this;
}
