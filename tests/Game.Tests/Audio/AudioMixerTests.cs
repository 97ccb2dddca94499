using Brask.Pellam;
using Engine;

namespace Brask.Tests.Audio;

public sealed class AudioMixerTests : AudioTest
{
    private readonly AudioMixer mixer;
    private readonly AudioCategory music;

    public AudioMixerTests()
    {
        mixer = AudioMixer.GetAudioMixerObject().Get<AudioMixer>()!;
        music = Assets.Load<SceneObject>("audio_bundle/categories/music.prefab")!.Get<AudioCategory>()!;
        music.m_VolumeDB = -6;
        music.ShutDown();
        Host.Frame();
    }

    [Fact]
    public void Among_mixes_the_smaller_number_wins_and_an_equal_one_waits()
    {
        var first = MakeMix(-10, 100);
        var equal = MakeMix(-20, 100);
        var vital = MakeMix(-30, 0);
        mixer.ActivateAudioMix(first, useTransitionTime: false);
        mixer.ActivateAudioMix(equal, useTransitionTime: false);
        Assert.Equal(-16, Level(), 1);
        mixer.ActivateAudioMix(vital, useTransitionTime: false);
        Assert.Equal(-36, Level(), 1);
        mixer.DeactivateAudioMix(vital, force: false, useTransitionTime: false);
        Assert.Equal(-16, Level(), 1);
        first.Object.DestroyNow();
        Assert.Equal(-26, Level(), 1);
        mixer.DeactivateAudioMix(equal, force: true, useTransitionTime: false);
        // Its own level, once.
        Assert.Equal(-6, Level(), 1);
    }

    [Fact]
    public void A_mix_lasts_until_its_last_user_lets_go_and_then_fades()
    {
        var mix = MakeMix(-80, 0, "m_FadeOutTime='1'");
        mixer.ActivateAudioMix(mix, useTransitionTime: true);
        mixer.ActivateAudioMix(mix, useTransitionTime: true);
        mixer.DeactivateAudioMix(mix, force: false, useTransitionTime: true);
        Run(1);
        Assert.Equal(-80, Level(), 1);
        mixer.DeactivateAudioMix(mix, force: false, useTransitionTime: true);
        Run(0.5);
        Assert.Equal(-12, Level(), 1);
        Run(1);
        Assert.Equal(-6, Level(), 1);
    }

    [Fact]
    public void A_mix_does_not_bring_back_what_the_player_has_muted()
    {
        Manager.SetVolume(AudioManager.AudioType.MUSIC, 0);
        mixer.ActivateAudioMix(MakeMix(0, 0), useTransitionTime: false);
        Assert.Equal(0, Manager.GetMixerGroup(AudioManager.AudioType.MUSIC)!.Volume);
    }

    /// <summary>What the music's sources are played at, in dB.</summary>
    private float Level() => Utilities.VolumeScalarToDecibels(music.GetVolumeScalar());

    private AudioMix MakeMix(float volume, int priority, string more = "")
    {
        string name = $"mix{volume}";
        Write($"{name}.xml", $"""
            <Node><With class="AudioMix" m_ActivateAtStart="false" m_VolumeDB="{volume}" m_Priority="{priority}" {more}
              m_AudioCategories="audio_bundle/categories/music.prefab"/></Node>
            """);
        return Assets.OpenBundle(Folder, name)!.Load<SceneObject>(name)!.Copy().Get<AudioMix>()!;
    }
}
