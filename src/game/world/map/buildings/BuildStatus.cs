namespace Hexhold.WorldMap;

/// <summary>Where a building is in its life. Its hex drives the changes.</summary>
public enum BuildStatus
{
    None = 0,

    /// <summary>Placed, and waiting for its construction resources.</summary>
    Project = 1,

    /// <summary>The construction timer runs.</summary>
    Building = 2,
    Idle = 3,
    Produce = 4,

    /// <summary>To be removed on the next tick.</summary>
    Destroy = 5,

    /// <summary>The store is full.</summary>
    Overflow = 6,
}
