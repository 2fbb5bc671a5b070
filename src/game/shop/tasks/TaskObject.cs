namespace Hexhold.Shopping;

/// <summary>The definition of one daily task.</summary>
public sealed class TaskObject
{
    public int id;
    public string taskName = "";
    public string taskDescription = "";
}
