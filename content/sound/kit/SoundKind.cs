namespace Hexhold.Sound;

/// <summary>Sounds of a kind are made equally loud. Music and ambience loop.</summary>
internal enum SoundKind
{
    Interface,
    Effect,
    Fanfare,
    Music,
    Ambience,
}
