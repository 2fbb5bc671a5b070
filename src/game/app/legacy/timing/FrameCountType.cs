namespace Hexhold.App;

/// <summary>The moment of a frame at which a <see cref="ReactiveTimer"/> looks at the clock.</summary>
public enum FrameCountType
{
    Update,
    FixedUpdate,
    EndOfFrame,
}
