namespace Hexhold.Animation;

/// <summary>What a tracker asks of an animation component.</summary>
public enum PlayCommands : byte
{
    PLAY_from_start = 0,
    PLAY_to_end_and_STOP = 1,
    PLAY_to_end_and_PAUSE = 2,
    PLAY_to_start_and_PAUSE = 3,
    STOP = 7,
    PAUSE = 8,
    RESUME = 9,
    JUMP_to_end_and_PAUSE = 13,
    JUMP_to_start_and_PAUSE = 14,
    none = 15,
}
