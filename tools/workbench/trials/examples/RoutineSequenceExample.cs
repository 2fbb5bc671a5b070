/*
 * Logs the steps of four routines chained in one sequence, which RunOn starts on this component.
 * Started routines do not hold the chain up, but the awaited one does, so Test3 begins only after
 * TestDelay has ended.
 */
namespace Hexhold.Workbench;

/// <summary>Shows in the log how starting a routine differs from waiting for one.</summary>
internal sealed class RoutineSequenceExample : Component
{
    private readonly RoutineSequence _sequence = new();

    public static IEnumerator TestRoutine(string name) => Count(name, isDelayed: false);

    public static IEnumerator TestRoutineWithDelay(string name) => Count(name, isDelayed: true);

    protected override void OnStart() =>
        _sequence
            .startRoutine(TestRoutine("Test1: "))
            .startRoutine(TestRoutine("Test2: "))
            .awaitRoutine(TestRoutineWithDelay("TestDelay: "))
            .startRoutine(TestRoutine("Test3: "))
            .RunOn(this);

    private static IEnumerator Count(string name, bool isDelayed)
    {
        Log.Info(name + "start");
        yield return null;
        // Logs 1 to 4 with a yield after each. The 5 and the end follow the last yield together,
        // in one step.
        for (var number = 1; number < 5; number++)
        {
            // Only the delayed routine pauses, once, between its 2 and its 3.
            var waits = isDelayed && number == 2;
            Log.Info(name + number + (waits ? ": WaitForSeconds(5)" : ""));
            yield return waits ? Wait.Seconds(5) : null;
        }
        Log.Info(name + 5);
        Log.Info(name + "end");
    }
}
