/*
 * Broadcasts to the IUIEventHandler handlers that a step has begun or finished. Both event methods
 * read the step from Tutor's static state, so activeStep or lastCompletedStep has to be set before
 * the call, and both send nothing when there is no step or TryConvertStepId refuses its id.
 */
namespace Hexhold.Tutoring;

/// <summary>Reports steps as they start and end, under the number that the digits of their ids make.</summary>
public sealed class TutorAnalytics : Component
{
    public static bool TryConvertStepId(TutorStep step, out int id)
    {
        id = 0;
        if (string.IsNullOrWhiteSpace(step.StepId))
            return false;

        var number = 0;
        foreach (var digit in step.StepId.Where(char.IsAsciiDigit).Select(character => character - '0'))
        {
            // Tested before the multiplication, which could otherwise overflow: 214748364 followed
            // by 7 still fits as 2147483647, followed by 8 it is refused.
            if (number > (int.MaxValue - digit) / 10)
                return Refuse($"TutorStep id exceeds int.MaxValue. Parsed value before overflow is {number}. ");
            number = number * 10 + digit;
        }
        // Named values such as TutorialCompleted are reserved, so no step can report itself as one
        // of them.
        if (Enum.IsDefined((TutorStepIds)number))
            return Refuse($"Usage of predefined value is forbidden: TutorStepIds.{(TutorStepIds)number}. ");

        id = number;
        return true;

        bool Refuse(string reason)
        {
            Log.Error($"{reason}TutorStep name={step.Name}");
            return false;
        }
    }

    public void TutorStepStartEvent()
    {
        if (Tutor.activeStep is { } step && TryConvertStepId(step, out var id))
            AppEventCenter.Invoke<IUIEventHandler>(handler => handler.TutorStepStartEvent((TutorStepIds)id));
    }

    public void TutorStepCompleteEvent()
    {
        if (Tutor.lastCompletedStep is { } step && TryConvertStepId(step, out var id))
            AppEventCenter.Invoke<IUIEventHandler>(handler => handler.TutorStepCompleteEvent((TutorStepIds)id));
    }
}
