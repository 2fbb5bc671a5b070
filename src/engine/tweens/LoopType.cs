namespace Hexhold.Engine;

/// <summary>What a tween does on each further loop.</summary>
public enum LoopType
{
    /// <summary>Jumps back to the start.</summary>
    Restart,

    /// <summary>Runs backwards every second time.</summary>
    Yoyo,

    /// <summary>Goes on from where it ended, by the same change.</summary>
    Incremental,
}
