/*
 * Checks the timing and state of a SoundSource by running frames of chosen lengths without a
 * device, so each expected time can be worked out exactly. The constructor gives all tests one
 * source with a clip of 6 seconds. The last test leaves that source aside and checks which
 * listener is current.
 */
namespace Engine.Tests.Audio;

/// <summary>What a source does without a sound device, as it does with one.</summary>
public sealed class SoundSourceTests : HeadlessTest
{
    private readonly SoundSource source;

    public SoundSourceTests()
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        source = new SceneObject("source").Add<SoundSource>();
        source.Clip = Engine.Assets.Load<SoundClip>("sound/music/battle_victory");
    }

    [Fact]
    public void It_plays_in_real_time_for_the_length_of_its_clip()
    {
        Assert.Equal(6, source.Clip!.Length, 3);
        // The game's clock stands still from here on, yet the source must advance with the real
        // length of the frames.
        Clock.Scale = 0;
        source.Delay = 1;
        source.Pitch = 2;
        source.Play();
        Host.Frame(0.5);
        Assert.Equal(0, source.Time);
        Host.Frame(1.5);
        // Of the 2 seconds so far, 1 is the delay; the other counts double because of the pitch.
        // The next 1.9 seconds lead to 5.8, just before the end, and 0.2 more go past it.
        Assert.Equal(2, source.Time, 3);
        Host.Frame(1.9);
        Assert.True(source.IsPlaying);
        Host.Frame(0.2);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        Host.Frame(4.5);
        // After the delay, 3.5 seconds at double speed make 7, which wraps around the clip's 6 to
        // 1.
        Assert.Equal((true, 1f), (source.IsPlaying, source.Time));
    }

    [Fact]
    public void Time_stands_still_while_it_is_paused_or_nobody_can_hear()
    {
        source.Play();
        Host.Frame(1);
        source.Paused = true;
        Host.Frame(10);
        source.Paused = false;
        Sound.Paused = true;
        Host.Frame(10);
        Sound.Paused = false;
        Host.Minimized = true;
        Host.Frame(10);
        Host.Minimized = false;
        // Only the first frame counts: the 30 seconds spent paused, paused globally and minimized
        // add nothing.
        Assert.Equal((true, 1f), (source.IsPlaying, source.Time));
    }

    [Fact]
    public void It_plays_only_while_it_is_active_and_has_a_clip()
    {
        source.Play();
        // Setting the clip it already has must not stop it.
        source.Clip = source.Clip;
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        Assert.False(source.IsPlaying);
        // Play on an inactive object does nothing, and it isn't remembered either: what starts the
        // source below is AutoPlay.
        source.Play();
        Assert.False(source.IsPlaying);

        source.AutoPlay = true;
        source.Object.Active = true;
        Assert.True(source.IsPlaying);
        source.Clip!.Dispose();
        Assert.False(source.IsPlaying);
        source.Play();
        source.Clip = null;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_listener_enabled_last_is_the_current_one()
    {
        Assert.Null(SoundListener.Current);
        var first = new SceneObject("first").Add<SoundListener>();
        var second = new SceneObject("second").Add<SoundListener>();
        Assert.Same(second, SoundListener.Current);
        second.Enabled = false;
        // Disabling the latest listener brings back the one enabled before it.
        Assert.Same(first, SoundListener.Current);
        first.Object.DestroyNow();
        Assert.Null(SoundListener.Current);
    }
}
