namespace Hexhold.Engine;

/// <summary>What the game goes on from.</summary>
public enum SaveCondition
{
    /// <summary>The files as the last run left them, or none.</summary>
    Sound,

    /// <summary>The spare copy, because the files were damaged or had lost writes.</summary>
    Restored,

    /// <summary>What could be read, because there is no sound copy of the rest.</summary>
    Incomplete,

    /// <summary>Nothing yet: the files make no sense, but the next start can take them from the spare copy.</summary>
    Rejected,

    /// <summary>Nothing yet: the disk gives neither the files nor their spare copy, or has no room to restore them.</summary>
    Unavailable,

    /// <summary>Nothing any more: while the game ran, another run's saves have come into the folder.</summary>
    Replaced,
}
