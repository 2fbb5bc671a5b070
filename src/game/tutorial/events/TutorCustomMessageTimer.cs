/*
 * Sends its message through Tutor once the base timer's delay is over; a blank message is skipped
 * without error.
 */
namespace Hexhold.Tutoring;

/// <summary>Sends a message after a delay.</summary>
public sealed class TutorCustomMessageTimer : TutorTimer
{
    public float delay;
    public string message = "";

    private protected override float Delay => delay;

    private protected override void Fire()
    {
        if (!string.IsNullOrWhiteSpace(message))
            Tutor.SendCustomMessage(message);
    }
}
