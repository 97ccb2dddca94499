/*
 * Checks that a Director plays the cues of a SoundTrack through sources on the object bound to the
 * track's name. The test steps through the timeline in frames of 0.1 seconds and looks at the
 * playing sources after each stretch.
 */
namespace Engine.Tests.Audio;

public sealed class SoundTrackTests : HeadlessTest
{
    [Fact]
    public void Cues_play_at_the_bound_object_and_pause_with_the_director()
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        var music = Engine.Assets.Load<SoundClip>("sound/music/battle_victory");
        var track = new SoundTrack { Name = "music" };
        track.Clips.Add(new(new SoundCue { Sound = music, Volume = 0.5f }) { Start = 1, Duration = 3 });
        // The cues last from 1 to 4 and from 3 to 5, so both sound between 3 and 4. The stops
        // below fall at 2, 3.5, 4.5 and 5.5 seconds of the director's time.
        track.Clips.Add(new(new SoundCue { Sound = music }) { Start = 3, Duration = 2 });
        var from = new SceneObject("speaker").Add<SoundSource>();
        var director = new SceneObject("director").Add<Director>();
        director.Sequence = new() { Tracks = { track } };
        director.Bindings.Add(new() { Name = "music", To = from.Object });
        director.Play();

        Assert.Empty(Playing());
        Run(2);
        var first = Assert.Single(Playing());
        Assert.Equal(0.5f, first.Volume);
        Assert.Equal(0.9f, first.Time, 0.15f);
        director.Pause();
        Run(5);
        // The 5 seconds run during the pause must not move the cue's source.
        Assert.Equal(0.9f, first.Time, 0.15f);
        director.Resume();
        Run(1.5);
        Assert.Equal(2, Playing().Count);
        Run(1);
        Assert.NotSame(first, Assert.Single(Playing()));
        Run(1);
        Assert.Empty(Playing());

        List<SoundSource> Playing()
        {
            var sources = new List<SoundSource>();
            from.Object.GetAll(sources);
            return sources.FindAll(source => source.IsPlaying);
        }
    }

    private void Run(double seconds)
    {
        // Half a step is taken off so that rounding in the sum of tenths can't add a frame: 2
        // seconds are 20 frames.
        for (double passed = 0; passed < seconds - 0.05; passed += 0.1)
            Host.Frame(0.1);
    }
}
