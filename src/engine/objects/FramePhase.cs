namespace Hexhold.Engine;

/// <summary>The callbacks that the runtime keeps a list of components for.</summary>
internal enum FramePhase
{
    Start,
    Fixed,
    Update,
    Late,
}
