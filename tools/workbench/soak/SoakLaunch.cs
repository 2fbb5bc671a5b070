namespace Hexhold.Workbench;

/// <summary>Launches that a <see cref="Soak"/> runs in an order of its own, through a <see cref="JourneyRun"/>.</summary>
internal abstract class SoakLaunch : Journey;
