/*
 * Keeps mute and volume at two levels: a config per sound type, which sounds started later pick
 * up, and the channel of a sound already playing. Changing a type writes its config and then
 * updates its busy channels. Groups are lists of types and pass their changes on type by type. The
 * player's choice for a group is stored in Prefs and brought back by ApplyStoredChoices.
 */
namespace Hexhold.UI;

// Muting and volume, by sound, type and group.
public sealed partial class SoundManager
{
    /// <summary>
    /// Well above the default pool of 50 channels, so the count in CanPlayConcurrent doesn't reach
    /// it there.
    /// </summary>
    private const int Unlimited = 999;
    private const float EffectPitchSpread = 0.05f;

    private static readonly SoundTypes[] MusicTypes = [SoundTypes.Music];
    /// <summary>
    /// A new sound type joins the effects unless it is added to MusicTypes. That field must stay
    /// above this one, since static fields are initialised in textual order.
    /// </summary>
    private static readonly SoundTypes[] EffectTypes = [.. Enum.GetValues<SoundTypes>().Except(MusicTypes)];

    /// <summary>Indexed by the value of the sound type.</summary>
    private static readonly SoundConfig[] Configs =
    [
        new(1, 0.8f, 0f, Unlimited),
        new(1, 0.8f, 0f, 1),
        new(1, 0.5f, 0f, Unlimited),
        new(1, 0.8f, 0f, Unlimited),
        new(1, 1f, 0f, Unlimited),
        .. Enumerable.Repeat(new SoundConfig(0, 0f, 0f, 0), 5),
        new(2, 0.8f, EffectPitchSpread, 1),
        new(4, 0.8f, EffectPitchSpread, 1),
        new(255, 0.5f, EffectPitchSpread, 1),
        new(3, 0.8f, EffectPitchSpread, 3),
        new(5, 0.8f, EffectPitchSpread, 1),
    ];

    private static bool HasChannels => Instance?._channels != null;

    public static void MuteSound(uint soundId, bool mute) => ChannelOf(soundId)?.Mute(mute);

    public static void MuteSounds(IEnumerable<uint>? soundIds, bool mute)
    {
        // Null counts as empty, so the result of MuteCurrentSounds can be passed back even when
        // there was no pool.
        foreach (var id in soundIds ?? [])
            MuteSound(id, mute);
    }

    /// <summary>Mutes what is audible now, and returns the ids that <see cref="MuteSounds"/> restores.</summary>
    public static List<uint>? MuteCurrentSounds()
    {
        if (!HasChannels)
            return null;
        // Sounds that are muted already are left out, so restoring these ids later doesn't make
        // them audible.
        List<uint> ids = [.. Channels.Where(c => c.IsBusy && !c.IsMuted).Select(c => c.SoundId)];
        MuteSounds(ids, true);
        return ids;
    }

    public static void MuteAllSounds(SoundTypes type, bool mute)
    {
        if (!HasChannels || ConfigOf(type) is not { } config)
            return;
        // The config covers sounds that start later, the loop below those that are playing.
        config.IsMuted = mute;
        foreach (var channel in BusyChannels(type))
            channel.Mute(mute);
    }

    /// <summary>Mutes or unmutes a group and stores that as the player's choice.</summary>
    public static void MuteAllSounds(SoundGroups group, bool mute)
    {
        if (!HasChannels)
            return;
        // Without this check an undefined value would overwrite the stored choice for effects,
        // which is what PreferenceOf falls back to.
        if (!Enum.IsDefined(group))
        {
            LOG.LogError(nameof(SoundManager), "Unknown sound group: " + (int)group);
            return;
        }
        // Stores whether the group is enabled, the reverse of the argument: muting writes 0.
        Prefs.SetInt(PreferenceOf(group), mute ? 0 : 1);
        Prefs.Save();
        MuteForNow(group, mute);
    }

    /// <summary>Mutes or unmutes a group without touching the player's stored choice.</summary>
    public static void MuteForNow(SoundGroups group, bool mute)
    {
        foreach (var type in TypesOf(group))
            MuteAllSounds(type, mute);
    }

    /// <summary>Mutes exactly the groups that the player has switched off.</summary>
    public static void ApplyStoredChoices()
    {
        // A group with no stored choice reads as 1 and so stays audible.
        foreach (var group in Enum.GetValues<SoundGroups>())
            MuteForNow(group, Prefs.GetInt(PreferenceOf(group), 1) == 0);
    }

    /// <summary>
    /// Also true if the type itself isn't muted but its playing sounds have been muted one by one.
    /// An unmuted type with nothing playing gives false.
    /// </summary>
    public static bool IsAllSoundsMuted(SoundTypes type) =>
        !HasChannels || ConfigOf(type) is { IsMuted: true } || AreAllMuted([.. BusyChannels(type)]);

    /// <summary>
    /// The check for a defined group is needed because TypesOf gives an empty array for others, and
    /// All is true on that.
    /// </summary>
    public static bool IsAllSoundsMuted(SoundGroups group) =>
        !HasChannels || (Enum.IsDefined(group) && TypesOf(group).All(IsAllSoundsMuted));

    /// <summary>Whether sounds are playing and all of them are muted; the argument only picks this overload.</summary>
    public static bool IsAllSoundsMuted(bool mute) =>
        !HasChannels || AreAllMuted(Array.FindAll(Channels, channel => channel.IsBusy));

    public static void SetSoundVolume(uint soundId, float volume)
    {
        if (ChannelOf(soundId) is not { } channel)
            return;
        channel.ClipVolume = volume;
        channel.ApplyVolume();
    }

    /// <summary>
    /// With apply set to false, sounds already playing keep their level until something else calls
    /// ApplyVolume on them.
    /// </summary>
    public static void SetSoundTypeVolume(SoundTypes type, float volume, bool apply = true)
    {
        if (ConfigOf(type) is not { } config)
            return;
        config.MasterVolume = volume;
        if (!apply)
            return;
        foreach (var channel in BusyChannels(type))
            channel.ApplyVolume();
    }

    public static float GetSoundTypeVolume(SoundTypes type) => ConfigOf(type)?.MasterVolume ?? 0f;

    public static void SetSoundGroupVolume(SoundGroups group, float volume)
    {
        foreach (var type in TypesOf(group))
            SetSoundTypeVolume(type, volume);
    }

    /// <summary>
    /// Null for a reserved or too high value. The table has 15 entries with 5 to 9 reserved, so 4
    /// and 10 have a config, while 7 and 15 don't.
    /// </summary>
    private static SoundConfig? ConfigOf(SoundTypes type) =>
        (int)type < Configs.Length && !Configs[(int)type].isReserved ? Configs[(int)type] : null;

    private static SoundTypes[] TypesOf(SoundGroups group) =>
        group switch
        {
            SoundGroups.MUSIC => MusicTypes,
            SoundGroups.SFX => EffectTypes,
            _ => [],
        };

    private static string PreferenceOf(SoundGroups group) => group == SoundGroups.MUSIC ? MUSIC_ENABLED : SFX_ENABLED;

    private static IEnumerable<SoundChannel> BusyChannels(SoundTypes type) =>
        Channels.Where(channel => channel.IsBusy && channel.SoundType == type);

    /// <summary>
    /// The length check makes silence count as not muted, since All is true for an empty array.
    /// </summary>
    private static bool AreAllMuted(SoundChannel[] channels) =>
        channels.Length > 0 && channels.All(channel => channel.IsMuted);

    /// <summary>How one sound type plays. A priority of 0 marks a value that no type uses.</summary>
    private sealed record SoundConfig(int Priority, float CategoryVolume, float PitchTolerance, int MaxConcurrents)
    {
        /// <summary>
        /// Multiplies CategoryVolume. It lives in the static table, so a level set here outlasts a
        /// manager that is destroyed and replaced.
        /// </summary>
        public float MasterVolume { get; set; } = 1f;
        public bool IsMuted { get; set; }
        public bool isReserved => Priority == 0;
    }
}
