/*
 * Checks the rules by which SoundManager starts, limits, pauses, mutes and ends sounds, and how a
 * SoundPlayer works through its list. PlaySound returns an id that the tests use to query or stop
 * the sound, with 0 meaning that it was refused. What can really be heard is read from
 * AudioSource.Sounding.
 */
namespace Hexhold.Tests.UI;

public sealed class SoundManagerTests : UiTest
{
    private static readonly AudioClip Clip = new("clip", 1f, null);

    /// <summary>
    /// The five requests come with no time between them. A quarter of a second later another copy
    /// is accepted although the first ones, a second long, still play, so the limit is on starting
    /// together and not on sounding together.
    /// </summary>
    [Theory]
    [InlineData(SoundTypes.DeploySFX, 1)]
    [InlineData(SoundTypes.AttackSFX, 3)]
    [InlineData(SoundTypes.UI, 5)]
    public void OnlySoManyCopiesOfAClipStartTogether(SoundTypes type, int allowed)
    {
        Assert.Equal(allowed, Enumerable.Range(0, 5).Count(_ => SoundManager.PlaySound(type, Clip) != 0));
        Seconds(0.25f);
        Assert.NotEqual(0u, SoundManager.PlaySound(type, Clip));
    }

    /// <summary>
    /// A time limit of 0 means one pass of the clip, even when looping. Without a loop the shorter
    /// of clip and limit counts, so 5 still ends after 1; with a loop, 2.5 outlasts the clip.
    /// </summary>
    [Theory]
    [InlineData(false, 0f, 1f)]
    [InlineData(false, 5f, 1f)]
    [InlineData(false, 0.4f, 0.4f)]
    [InlineData(true, 0f, 1f)]
    [InlineData(true, 2.5f, 2.5f)]
    public void ASoundEndsWithItsClipOrItsTimeAndReportsItOnce(bool loop, float maxPlayTime, float lasts)
    {
        var ended = new List<uint>();
        var id = SoundManager.PlaySound(
            SoundTypes.UI,
            Clip,
            loop: loop,
            maxPlayTime: maxPlayTime,
            onComplete: ended.Add
        );

        Seconds(lasts - 0.1f);
        Assert.True(SoundManager.IsPlaying(id));
        Seconds(0.2f);
        // The sound has already ended here, so this stop must not report it a second time.
        SoundManager.StopSound(id);

        Assert.False(SoundManager.IsPlaying(Clip));
        Assert.Equal([id], ended);
    }

    [Fact]
    public void BattleSoundsWaitOutAPauseAndEndlessMusicPlaysOn()
    {
        var effect = SoundManager.PlaySound(SoundTypes.AttackSFX, Clip);
        var music = SoundManager.PlaySound(
            SoundTypes.Music,
            Clip with
            {
                Name = "music",
            },
            loop: true,
            maxPlayTime: -1f
        );
        var click = SoundManager.PlaySound(SoundTypes.UI, Clip);
        Time.Scale = 0f;
        // Three seconds outlast the clip, yet the attack sound is still playing because its time
        // stands still at scale 0, while the interface click has run out.
        Seconds(3f);
        Assert.Equal([true, true, false], new[] { effect, music, click }.Select(SoundManager.IsPlaying));
    }

    [Fact]
    public void AFullPoolRefusesUntilASoundStops()
    {
        var ids = Enumerable.Range(0, 51).Select(_ => SoundManager.PlaySound(SoundTypes.UI, Clip)).ToList();
        Assert.Equal(50, ids.IndexOf(0));
        SoundManager.StopSound(ids[7]);
        Assert.NotEqual(0u, SoundManager.PlaySound(SoundTypes.UI, Clip));
    }

    [Fact]
    public void OnlyThePlayersOwnMutingIsRemembered()
    {
        SoundManager.PlaySound(SoundTypes.Ambient, Clip, volume: 0.5f);
        var source = Assert.Single(AudioSource.Sounding);

        SoundManager.MuteAllSounds(SoundGroups.SFX, true);
        Assert.Equal((0f, true), (source.Volume, source.IsPlaying));
        SoundManager.MuteAllSounds(SoundGroups.SFX, false);
        Assert.Equal(0.25f, source.Volume);

        // SFX is muted through MuteAllSounds and music through MuteForNow; only the former must
        // survive the manager being switched off and on.
        SoundManager.MuteAllSounds(SoundGroups.SFX, true);
        SoundManager.MuteForNow(SoundGroups.MUSIC, true);
        SoundManager.Instance!.Enabled = false;
        SoundManager.Instance.Enabled = true;
        Assert.True(SoundManager.IsAllSoundsMuted(SoundGroups.SFX));
        Assert.False(SoundManager.IsAllSoundsMuted(SoundGroups.MUSIC));
    }

    [Fact]
    public void APlaylistGoesRoundUntilItsObjectIsSwitchedOff()
    {
        var second = Clip with { Name = "second" };
        var player = SceneObject
            .Create("Player")
            .Add(
                new Audio.SoundPlayer
                {
                    Sounds = [Clip, second],
                    PlayOneAndStop = false,
                    PlayWhenEnabled = true,
                    StopWhenDisabled = true,
                }
            );

        // The checks fall at 0, 1.1 and 2.2 seconds, each inside the next clip's second.
        foreach (var expected in new[] { Clip, second, Clip })
        {
            Assert.Equal(expected, Assert.Single(AudioSource.Sounding).Clip);
            Seconds(1.1f);
        }
        player.Object.SetActive(false);

        Assert.Empty(AudioSource.Sounding);
    }
}
