namespace Hexhold.Workbench;

/// <summary>A long, seeded trial of the game over many launches.</summary>
internal abstract class Soak
{
    public abstract string Name { get; }

    /// <summary>Prints its figures and gives its findings, each with what repeats it.</summary>
    public abstract IEnumerable<string> Run(bool isShort);
}
