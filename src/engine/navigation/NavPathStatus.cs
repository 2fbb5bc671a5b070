namespace Hexhold.Engine;

/// <summary>How far a path gets.</summary>
public enum NavPathStatus
{
    Complete = 0,

    /// <summary>The goal is cut off; the path ends as near to it as one can walk.</summary>
    Partial = 1,
    Invalid = 2,
}
