namespace Hexhold.Workbench;

/// <summary>Hosts the real game for journeys, checks, pictures, benchmarks and soaks. Called by ./dev.</summary>
internal static class Program
{
    private static int Main(string[] arguments) =>
        arguments switch
        {
            ["launch", var type, var index, var folder, var pictures] => Launch.Run(
                type,
                int.Parse(index),
                folder,
                pictures
            ),
            ["journey", var name] => Suites.Journey(name, inWindow: false),
            ["journey", var name, "--window"] => Suites.Journey(name, inWindow: true),
            ["check"] => Suites.Check(),
            ["test"] => Suites.Test(),
            ["shots", var folder, .. var names] => Suites.Shots(folder, names),
            ["bench", .. var names] => Suites.Bench(names),
            ["soak", "--short", .. var names] => Suites.Soak(names, isShort: true),
            ["soak", .. var names] => Suites.Soak(names, isShort: false),
            _ => Usage(),
        };

    private static int Usage()
    {
        Console.Error.WriteLine("Run ./dev without arguments for the list of commands.");
        return 2;
    }
}
