using Brask.Events;
using Engine;
using static Brask.AudioManager.AudioType;

namespace Brask.Tests.Audio;

public sealed class AudioManagerTests : AudioTest
{
    [Fact]
    public void Sounds_of_loaded_banks_play_by_key()
    {
        Assert.Equal(-1, Manager.PlayFromAudioBank("ui_click", false));
        Manager.LoadAudioBank("UI");
        Manager.LoadAudioBank("Hub");
        int id = Manager.PlayFromAudioBank("UI_Click", false);
        Assert.True(Manager.IsAudioEmitterPlaying(id));
        Assert.StartsWith("ui_click", Assert.Single(Heard()));
        Run(1);
        Assert.False(Manager.IsAudioEmitterPlaying(id));
        Assert.Empty(Scenes.Find("AudioInstances")!.Children);

        Manager.UnloadAudioBank("Hub");
        Manager.UnloadAudioBank("Hub");
        Assert.Equal(-1, Manager.PlayFromAudioBank("hub_evolve", false));
        Assert.NotEqual(-1, Manager.PlayFromAudioBank("ui_click", false));
        Assert.Equal(-1, Manager.PlayFromAudioBank("ui_nothing", false));
    }

    [Fact]
    public void Requests_that_come_too_soon_are_left_out_and_still_count()
    {
        var click = LoadEvent("ui/AudioEvent_ui_click");
        bool[] heard = [.. new[] { 0, 0.1, 0.15, 0.25 }.Select(wait =>
        {
            Host.Frame(wait);
            return Manager.PlayUI(click, checkTime: true) >= 0;
        })];
        Assert.Equal([true, false, false, true], heard);
        Manager.ClearAudioLastPlayedTime();
        Assert.NotEqual(-1, Manager.PlayUI(click, checkTime: true));
    }

    [Theory]
    [InlineData(-1, 4)]
    [InlineData(2, 2)]
    public void Pooled_sounds_play_only_so_often_at_once(int limit, int expected)
    {
        var pool = new SceneObject("pool").Add<FXPoolManager>();
        Manager.LoadAudioBank("Battle");
        var hit = Manager.AudioBanks["battle_hit_axe"]!;
        hit.m_PoolLimit = limit;
        Manager.PreloadAudioFromAudioBank("battle_hit_axe");
        for (int round = 0; round < 2; round++)
        {
            Assert.Equal(expected, Enumerable.Range(0, 6).Count(_ => Manager.PlayFromAudioBank("battle_hit_axe", true) >= 0));
            Run(2);
        }
        Assert.Equal(expected, pool.GetIdleCount(hit.Name));
    }

    [Fact]
    public void Whoever_stops_a_sound_that_is_over_stops_no_other()
    {
        var pool = new SceneObject("pool").Add<FXPoolManager>();
        Manager.LoadAudioBank("Battle");
        int over = Manager.PlayFromAudioBank("battle_hit_axe", true);
        Run(2);
        int next = Manager.PlayFromAudioBank("battle_hit_axe", true);
        Assert.Empty(Assert.Single(pool.PoolStack).Value);
        Manager.StopFromId(over);
        Assert.Single(Heard());
        Manager.StopFromId(next);
        Assert.Empty(Heard());
    }

    [Fact]
    public void Effects_that_are_switched_off_leave_the_interface_audible()
    {
        new SceneObject("Boot").Add<SettingsManager>().Settings.Options.sfxVol = 0;
        Manager.LoadAudioBank("UI");
        Manager.LoadAudioBank("Battle");
        Assert.Equal((-1, -1), (Manager.PlayFromAudioBank("battle_hit_axe", false), Manager.PlayFromAudioBank("battle_start", false)));
        Assert.NotEqual(-1, Manager.PlayFromAudioBank("ui_click", false));
    }

    [Fact]
    public void Muted_kinds_of_sound_stay_so_whatever_volume_they_are_given()
    {
        Manager.SetVolume(SFX, 0.5f);
        Manager.ToggleMute(true);
        Manager.SetVolume(SFX, 0.25f);
        Assert.Equal(
            [AudioManager.AudioType.UI, MUSIC],
            Enum.GetValues<AudioManager.AudioType>().Where(type => Manager.GetMixerGroup(type) is { Mute: false }));
        Manager.ToggleMute(false);
        Assert.Equal((0.25f, 0.25f, false), (Manager.GetVolume(SFX), Manager.GetMixerGroup(SFX)!.Volume, Manager.GetMixerGroup(SFX)!.Mute));
        Assert.Null(Manager.GetMixerGroup(MAX));
    }

    [Fact]
    public void Music_is_silent_for_cinematics_with_sound()
    {
        var director = new SceneObject("cinematic").Add<Director>();
        director.Sequence = new() { Tracks = { new AnimationTrack() } };
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_STARTED, director);
        Assert.False(Manager.GetMixerGroup(MUSIC)!.Mute);
        director.Sequence = new() { Tracks = { new SoundTrack() } };
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_STARTED, director);
        Assert.True(Manager.GetMixerGroup(MUSIC)!.Mute);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_ENDED);
        Assert.False(Manager.GetMixerGroup(MUSIC)!.Mute);
    }
}
