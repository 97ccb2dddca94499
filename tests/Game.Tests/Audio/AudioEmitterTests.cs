using System.Numerics;
using Engine;

namespace Brask.Tests.Audio;

public sealed class AudioEmitterTests : AudioTest
{
    private readonly AudioEvent sound;
    private readonly AudioEmitter emitter = new SceneObject("emitter").Add<AudioEmitter>();

    public AudioEmitterTests()
    {
        sound = LoadEvent("battle/AudioEvent_battle_revive").Object.Copy().Get<AudioEvent>()!;
        emitter.m_AudioEvent = sound;
    }

    [Theory]
    [InlineData(PlayMode.Interrupt, 1, 0)]
    [InlineData(PlayMode.Stack, 2, 5)]
    [InlineData(PlayMode.Breadcrumb, 2, 0)]
    public void The_next_play_ends_the_last_or_leaves_it(PlayMode mode, int playing, float x)
    {
        int sources = Scenes.All<SoundSource>().Count();
        emitter.m_PlayMode = mode;
        Assert.True(emitter.SelectAndPlayAudioClip());
        emitter.Transform.WorldPosition = new(5, 0, 0);
        emitter.SelectAndPlayAudioClip();
        Assert.Equal(playing, Heard().Count);
        if (playing > 1)
            Assert.Equal(x, Scenes.All<SoundSource>().First(source => source.IsPlaying).Transform.WorldPosition.X);
        Run(3);
        Assert.False(emitter.GetIsPlaying());
        Assert.Equal(sources, Scenes.All<SoundSource>().Count());
    }

    [Fact]
    public void A_fade_that_is_turned_round_goes_on_from_where_it_is()
    {
        emitter.SelectAndPlayAudioClip();
        var source = emitter.Get<SoundSource>()!;
        emitter.FadeIn(1);
        Run(0.5);
        Assert.Equal(0.5f, source.Volume, 0.06f);
        emitter.FadeOut(1);
        Run(0.25);
        Assert.Equal(0.25f, source.Volume, 0.11f);
        Run(0.35);
        Assert.False(source.IsPlaying);
        // An asset that others play, too.
        Assert.False(sound.Destroyed);
    }

    [Fact]
    public void Sounds_fade_as_their_event_says_unless_they_are_cut()
    {
        (sound.m_FadeInTime, sound.m_FadeOutTime) = (0.5f, 1);
        emitter.SelectAndPlayAudioClip();
        var source = emitter.Get<SoundSource>()!;
        Assert.Equal(0, source.Volume);
        Run(0.5);
        Assert.Equal(1, source.Volume, 0.01f);
        emitter.Stop();
        Run(0.5);
        Assert.InRange(source.Volume, 0.4f, 0.6f);
        emitter.Stop(OnlyLoops: true, AllowNativeFadeOut: false);
        Assert.True(source.IsPlaying);
        emitter.Stop(OnlyLoops: false, AllowNativeFadeOut: false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Another_category_counts_for_one_play_only()
    {
        Manager.PlayUI(sound, audioTypeOverride: AudioManager.AudioType.CHARACTER);
        Manager.PlayUI(sound);
        Assert.Equal(
            ["Character", "SfxImportant"],
            Scenes.All<SoundSource>().Where(source => source.IsPlaying).Select(source => source.Group!.Name).Order());
    }

    [Fact]
    public void Clips_take_turns_or_are_drawn_without_repeating_one()
    {
        var clips = new[] { "ui_progress", "ui_progress-2", "ui_progress-3" }.Select(id => Assets.Load<SoundClip>("sound/effects/" + id)).ToArray();
        var source = new SceneObject("source").Add<SoundSource>();
        sound.m_AudioClips = clips[..2];
        var drawn = Draw(20);
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));

        sound.m_AudioClips = clips;
        sound.m_SelectMode = SelectMode.Sequential;
        drawn = Draw(6);
        Assert.Equal(drawn[..3], drawn[3..]);
        Assert.Equal(3, drawn.Distinct().Count());

        sound.m_ChanceToNotPlay = 99;
        Assert.All(Draw(20), Assert.Null);
        Assert.True(emitter.SelectAndPlayAudioClip());
        Assert.False(emitter.GetIsPlaying());

        SoundClip?[] Draw(int count) => [.. Enumerable.Range(0, count).Select(_ =>
        {
            Assert.True(sound.PrimeAudioSource(source));
            return source.Clip;
        })];
    }

    [Fact]
    public void An_event_without_clip_or_category_says_so()
    {
        sound.Object.Name = "lost";
        sound.m_AudioCategory = null;
        Assert.False(emitter.SelectAndPlayAudioClip());
        Assert.Equal(
            ["lost: No AudioCategory assigned!", "lost:  Failed to prime AudioSource using AudioEvent lost"],
            Errors);
        sound.m_AudioClips = [];
        Assert.False(emitter.SelectAndPlayAudioClip());
        Assert.False(sound.PrimeAudioSource(emitter.Get<SoundSource>()!));
        Assert.Equal("lost: No AudioClips to play!", Errors[^1]);
    }

    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(5, 0, 1)]
    [InlineData(-1, 4, -0.312f)]
    public void Sounds_come_from_their_side(float x, float z, float pan)
    {
        var ears = new SceneObject("ears");
        ears.Transform.WorldPosition = new(0, 8, 0);
        ears.Transform.LookAt(new Vector3(0, 0, 8));
        Manager.battleListener = ears;
        var thing = new SceneObject("thing");
        thing.Transform.WorldPosition = new(x, 0, z);
        Manager.PlayUI(sound, panObject: thing);
        var source = Scenes.All<SoundSource>().Single(source => source.IsPlaying);
        Assert.Equal(pan, source.Pan, 0.01f);

        // As the pool lends it again for something that has no place.
        var used = source.Get<AudioEmitter>()!;
        used.usePan = false;
        used.SelectAndPlayAudioClip();
        Assert.Equal(0, source.Pan);
    }

    [Fact]
    public void A_sound_of_a_level_is_not_begun_again_while_it_plays()
    {
        var spot = new SceneObject("waterfall");
        spot.Add<SoundSource>();
        var trigger = spot.Add<AudioTrigger>();
        trigger.audioEvent = sound;
        Host.Frame();
        for (int i = 0; i < 20; i++)
        {
            trigger.TriggerStart();
            Host.Frame(0.05);
        }
        Assert.Single(Heard());
        Run(3);
        trigger.TriggerStart();
        Assert.Single(Heard());
    }
}
