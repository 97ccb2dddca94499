using Brask.Pellam;
using Engine;

namespace Brask.Tests.Audio;

public sealed class AudioJukeboxSequencedTests : AudioTest
{
    [Fact]
    public void Each_sound_lasts_for_its_time_or_to_its_end()
    {
        var jukebox = new SceneObject("jukebox").Add<AudioJukeboxSequenced>();
        jukebox.m_AudioJukeboxSequenceNodes =
        [
            new(),
            new() { m_AudioEvent = LoadEvent("battle/AudioEvent_battle_revive"), m_Duration = 1 },
            new() { m_AudioEvent = LoadEvent("battle/AudioEvent_battle_start") },
            new() { m_AudioEvent = LoadEvent("hub/AudioEvent_hub_evolve") },
        ];
        Run(0.9);
        Assert.Equal(["battle_revive"], Heard());
        Run(0.3);
        Assert.Equal(["battle_start"], Heard());
        Run(2.5);
        Assert.Equal(["battle_start"], Heard());
        Run(0.5);
        Assert.Equal(["hub_evolve"], Heard());
        Run(4);
        Assert.Empty(Heard());

        Messenger.Broadcast(jukebox.Object, "Restart");
        Assert.Equal(["battle_revive"], Heard());
        Messenger.Broadcast(jukebox.Object, "AudioJukeboxAdvance");
        Run(0.1);
        Assert.Equal(["battle_start"], Heard());
    }

    [Fact]
    public void The_players_switch_silences_music_and_no_ambience()
    {
        Messenger.Broadcast(GlobalSettings.GetGlobalSettingsObject(), "ToggleIsMusicMuted");
        Assert.Equal((true, false), (IsMuted("Audio_MusicPlayer"), IsMuted("Audio_AmbientPlayer")));
        var late = new SceneObject("late").Add<AudioJukebox>();
        Host.Frame();
        Assert.True(IsMuted("late"));
        Messenger.Broadcast(GlobalSettings.GetGlobalSettingsObject(), "ToggleIsMusicMuted");
        Assert.Equal((false, false), (IsMuted("Audio_MusicPlayer"), IsMuted("late")));
        Assert.True(late.Enabled);

        static bool IsMuted(string player) => Scenes.Find(player)!.Get<SoundSource>()!.Mute;
    }
}
