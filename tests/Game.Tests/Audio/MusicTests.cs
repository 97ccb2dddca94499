/*
 * Follows music and ambience from the request to the sources that can be heard. Tracks load over
 * several frames, so the tests wait with Until for a state and then run a fixed time before they
 * look at what is left. Besides the sound itself they check that the clips of ended ambience are
 * gone from the AssetManager.
 */
using Engine;

namespace Brask.Tests.Audio;

public sealed class MusicTests : AudioTest
{
    [Fact]
    public void The_newest_request_decides_what_plays()
    {
        // Both requests are made before a frame has passed, so the first has no chance to sound.
        Manager.PlayMusic("music_hub", 0);
        Manager.PlayMusic("music_map", 0);
        Until(() => Heard().Count > 0);
        Run(1);
        Assert.Equal(["music_map"], Heard());

        // Still loading when the music is stopped.
        Manager.PlayMusic("music_boss", 0);
        Manager.StopMusic();
        // The stop must outlast the loading: the test waits until the clip is there, and it still
        // may not be heard.
        Until(() => AssetManager.Instance!.GetLoadedAsset("AudioStream_Bundle/Music/music_boss") != null);
        Run(2);
        Assert.Empty(Heard());
    }

    [Fact]
    public void A_track_plays_on_when_it_is_asked_for_again_and_begins_anew_after_a_stop()
    {
        Play("music_hub", 0);
        var track = Manager.GetMusicAudioEvent();
        Run(3);
        Manager.PlayMusic("music_hub", 0);
        Run(1);
        // The track has run for 3 + 1 seconds. Had the second request begun it anew, it would
        // stand near 1.
        Assert.True(Music().Time > 3);

        Manager.StopMusic();
        Run(0.5);
        Manager.ResumeLastMusicAudio();
        Run(2);
        // Two seconds after the resume a track begun anew is at 2 at most, with 0.1 to spare,
        // while one that went on would be past 4. The lower bound leaves time for the start.
        Assert.InRange(Music().Time, 1, 2.1f);

        Manager.PlayMusic("None", 0);
        Run(2);
        Assert.Empty(Heard());
        Assert.True(track!.Destroyed);
        Play("music_hub", 0);
    }

    [Fact]
    public void A_track_that_cannot_be_had_changes_nothing()
    {
        Play("music_hub", 0);
        Manager.PlayMusic("music_gone", 0);
        Until(() => Errors.Count > 0);
        Run(1);
        Assert.Equal(["music_hub"], Heard());
        Manager.StopMusic();
        Run(2);
        // The failed request has not become the last music, so the resume brings back music_hub.
        Manager.ResumeLastMusicAudio();
        Until(() => Heard().Contains("music_hub"));
    }

    [Fact]
    public void Locked_music_plays_on()
    {
        Play("music_hub", 0);
        Manager.EnableLockMusic(true);
        Manager.PlayMusic("music_map", 0);
        Manager.StopMusic();
        Run(2);
        Assert.Equal(["music_hub"], Heard());
    }

    /// <summary>
    /// Zero and below are taken as decibels. The request of 1 is above zero and gives the track's
    /// own level, here -6.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-12, -12)]
    [InlineData(1, -6)]
    public void Its_level_is_given_in_decibels_or_its_own(float asked, float expected)
    {
        Play("music_hub", asked);
        Run(2);
        Assert.Equal(Brask.Pellam.Utilities.VolumeDecibelsToScalar(expected), Music().Volume, 3);
    }

    [Fact]
    public void One_ambience_fades_into_the_next_and_goes_with_its_clip()
    {
        Manager.PlayAmbience("ambience_valley", -6);
        Until(() => Heard().Count > 0);
        Run(3);
        Manager.PlayAmbience("ambience_dungeon", 0);
        // Two sources at once show that the old ambience is still fading while the new one plays.
        Until(() => Heard().Count == 2);
        Run(3);
        Assert.Equal(["ambience_dungeon"], Heard());
        Assert.Null(AssetManager.Instance!.GetLoadedAsset("AudioStream_Bundle/Ambience/ambience_valley"));

        Manager.ForceStopAmbience();
        Manager.ForceResumeLastAmbienceAudio();
        Run(3);
        Assert.Equal(["ambience_dungeon"], Heard());
        Manager.ForceStopAmbience();
        Run(2);
        Assert.Null(AssetManager.Instance!.GetLoadedAsset("AudioStream_Bundle/Ambience/ambience_dungeon"));
    }

    [Fact]
    public void Tracks_that_change_quickly_all_go_with_their_clips()
    {
        string[] tracks = ["ambience_valley", "ambience_dungeon"];
        foreach (string id in tracks.Append("ambience_valley").Append("ambience_dungeon"))
        {
            Manager.PlayAmbience(id, 0);
            // Each track is asked for twice, so a clip may still be heard from its earlier turn.
            // The name of the jukebox's current event tells that the new request has arrived.
            Until(() => Heard().Contains(id) && Scenes.Find("Audio_AmbientPlayer")!.Get<AudioJukebox>()!.CurrentAudioEvent!.Name.EndsWith(id));
        }
        Run(3);
        Assert.Equal(["ambience_dungeon"], Heard());
        Assert.Single(Scenes.All<AudioEvent>(), track => track.destroyClipsOnDelete);
        Manager.StopAmbience();
        Run(2);
        Assert.All(tracks, id => Assert.Null(AssetManager.Instance!.GetLoadedAsset("AudioStream_Bundle/Ambience/" + id)));
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Fails when no music or more than one track is playing, so call it after a change has
    /// settled.
    /// </summary>
    private static SoundSource Music() =>
        Assert.Single(Scenes.All<SoundSource>(), source => source.IsPlaying && source.Clip!.Id.Contains("music"));

    private void Play(string id, float volume)
    {
        Manager.PlayMusic(id, volume);
        Until(() => Heard().Contains(id));
    }
}
