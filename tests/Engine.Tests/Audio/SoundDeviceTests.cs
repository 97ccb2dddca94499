/*
 * Plays clips through an open sound device and checks what MixedSound measures of the mix, mostly
 * as ratios or limits. The constructor opens the device before any clip is loaded, and Dispose
 * closes it after the base class has cleaned up. The private Hear measures one source from its
 * first tone on and then destroys it, while Play leaves its source running for tests that need
 * several sounds or a longer time.
 */
namespace Engine.Tests.Audio;

/// <summary>What the player hears, measured.</summary>
public sealed class SoundDeviceTests : ContentTest
{
    private const string EFFECT = "sound/effects/hub_awaken";
    private const string MUSIC = "sound/music/ambience_valley";

    public SoundDeviceTests()
    {
        AudioDevice.Open();
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
    }

    public override void Dispose()
    {
        base.Dispose();
        AudioDevice.Close();
    }

    [SoundFact]
    public void Source_group_master_and_distance_all_lower_the_volume()
    {
        var group = new SoundGroup();
        double full = Hear(EFFECT, source => source.Group = group).Left;
        group.Volume = 0.5f;
        Sound.Volume = 0.5f;
        new SceneObject("ears").Add<SoundListener>();
        double soft = Hear(EFFECT, source =>
        {
            (source.Group, source.Volume) = (group, 0.8f);
            (source.InWorld, source.MinDistance, source.Transform.WorldPosition) = (true, 2, new(0, 0, 4));
        }).Left;
        // The group's 0.5, the master's 0.5 and the source's 0.8 make 0.2. A distance of 4 with a
        // MinDistance of 2 should halve that again, to about 0.1.
        Assert.InRange(soft / full, 0.08, 0.12);

        group.Mute = true;
        Assert.Equal(0, Hear(EFFECT, source => source.Group = group).Left);
    }

    [SoundFact]
    public void Panning_to_the_left_silences_the_right_side_of_effects_and_of_music()
    {
        foreach (string clip in (string[])[EFFECT, MUSIC])
        {
            var (left, right) = Hear(clip, source => source.Pan = -1);
            // The lower limit on the left keeps a clip that doesn't play at all from passing as
            // well panned.
            Assert.True(left > 0.001 && right == 0, $"{clip}: {left} left, {right} right");
        }
    }

    [SoundFact]
    public void Music_plays_on_through_long_frames()
    {
        var source = Play(MUSIC, _ => { });
        double first = MixedSound.Hear(0.5, () => Host.Frame()).Left;
        // This callback only sleeps and runs no frame of the host, so the music has to go on
        // without one for 1.5 seconds. The range is wide because the two measurements hear
        // different passages.
        double stuck = MixedSound.Hear(1.5, () => Thread.Sleep(500)).Left;
        Assert.InRange(stuck / first, 0.5, 3);

        Sound.Paused = true;
        // What the device had already been given is still heard.
        Assert.True(SpinWait.SpinUntil(() => MixedSound.Hear(0.2, () => Host.Frame()).Left == 0, TimeSpan.FromSeconds(30)));
        Sound.Paused = false;
        Assert.True(source.IsPlaying);
        Assert.True(MixedSound.Hear(0.2, () => Host.Frame()).Left > 0);
    }

    [SoundFact]
    public void The_least_important_sounds_fall_silent_when_there_are_too_many()
    {
        // Priorities run from 100 to 133, and a lower number is more important. With vital there
        // are 35 sources for 32 voices, so the first 31 and vital are heard, while the others
        // count as playing without a voice.
        var sources = Enumerable.Range(0, 34).Select(i => Play(EFFECT, source => source.Priority = 100 + i)).ToList();
        var vital = Play(EFFECT, source => source.Priority = 0);
        Assert.All(sources, source => Assert.True(source.IsPlaying));
        Assert.Equal(sources.Take(31).Append(vital), sources.Append(vital).Where(source => source.HasVoice));
    }

    [SoundFact]
    public void Many_loud_sounds_at_once_are_turned_down_before_they_crackle()
    {
        for (int i = 0; i < 30; i++)
            Play("sound/effects/battle_crit", _ => { });
        MixedSound.Hear(0.3, () => Host.Frame());
        // The lower limit matters too: the mix must be held below 1 without being turned down more
        // than needed.
        Assert.InRange(MixedSound.Peak, 0.8, 1);
    }

    [SoundFact]
    public void A_damaged_file_plays_silence_or_logs_an_error()
    {
        var bytes = RepositoryFiles.Content(EFFECT + ".ogg");
        File.WriteAllBytes(Path.Combine(Folder, "short.ogg"), bytes[..100]);
        // The first 200 bytes stay intact, so the file can still be opened and the damage is met
        // only while playing. The file cut to 100 bytes fails on loading instead.
        Array.Clear(bytes, 200, bytes.Length / 2);
        File.WriteAllBytes(Path.Combine(Folder, "torn.ogg"), bytes);
        Install();
        Play("torn", _ => { });
        Play("torn", source => source.Loop = true);
        Host.Frame(0.1);
        Assert.Empty(Errors);
        Assert.Null(Engine.Assets.Load<SoundClip>("short"));
        Assert.Contains("no sound", Assert.Single(Errors));
    }

    private static SoundSource Play(string clip, Action<SoundSource> set)
    {
        var source = new SceneObject("source").Add<SoundSource>();
        source.Clip = Engine.Assets.Load<SoundClip>(clip);
        set(source);
        source.Play();
        return source;
    }

    private (double Left, double Right) Hear(string clip, Action<SoundSource> set)
    {
        SoundSource? source = null;
        var heard = MixedSound.Hear(0.4, () =>
        {
            // The source starts inside the first callback, when the measuring has already begun,
            // so that its first tone isn't missed.
            source ??= Play(clip, set);
            Host.Frame(0.005);
        });
        // Destroyed at once, or it would still sound in the next measurement.
        source!.Object.DestroyNow();
        return heard;
    }
}
