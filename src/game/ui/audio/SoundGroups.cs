namespace Hexhold.UI;

/// <summary>The two groups that the player can switch off.</summary>
public enum SoundGroups : byte
{
    MUSIC = 1,
    SFX = 10,
}
