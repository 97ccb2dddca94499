using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

public sealed class ModeStepTests : ModeTest, ICombatGameManager
{
    private readonly List<string> notes = [];
    private readonly AudioNotes audio;

    public ModeStepTests()
    {
        audio = new(notes);
        ServiceLocator.Register<IAudioManager>(audio);
        ServiceLocator.Register<ICombatGameManager>(this);
    }

    public float LastLevelLoadTime { get; set; }

    public IEnumerator<Wait> Init(CombatMode.CombatModeConfig? gameConfig)
    {
        notes.Add(gameConfig == null ? "no battle" : "battle");
        yield return Wait.Seconds(1);
        notes.Add($"in {Scenes.Active.Name}");
        WindowsManager.FadeIn(null);
    }

    public override void Dispose()
    {
        ServiceLocator.Unregister<IAudioManager>(audio);
        ServiceLocator.Unregister<ICombatGameManager>(this);
        base.Dispose();
    }

    [Fact]
    public void A_transition_calls_back_in_the_dark_and_when_it_is_clear()
    {
        var config = new TransitionMode.Config
        {
            OnBeforeFadeIn = () => notes.Add($"dark {Scenes.Active.Name}: {WindowsManager.Instance!.GetFaderState()}"),
            OnReady = () => notes.Add("clear"),
        };
        Enter(GameModeType.TransitionMode, config);
        Enter(GameModeType.TransitionMode, config, forceLoad: true);
        Enter(GameModeType.TransitionMode, forceLoad: true);
        Assert.Equal(["dark sc_cor_transition: FADE_IDLE", "clear"], notes);
    }

    [Fact]
    public void The_developers_menu_is_silent_and_may_come_without_a_fade()
    {
        Enter(GameModeType.HubMode);
        ProtoMode.LoadDebugMenu();
        Until(() => Ready.Count == 2);
        Assert.Equal(["no music", "no ambience"], notes);
        Assert.Equal("sc_cor_mainmenu", Scenes.Active.Name);
    }

    [Fact]
    public void A_battle_is_heard_once_it_stands()
    {
        Enter(GameModeType.CombatMode, new CombatMode.CombatModeConfig());
        Assert.Equal(["load Battle", "mute", "battle", "in sc_lvl_default", "unmute"], notes);
        Assert.InRange(LastLevelLoadTime, 1, 60);
        Assert.True(Device.Current.StayAwake);
        Until(() => IsClear);

        WindowsManager.Open("Samples/SamplePopup", UILayer.POPUP);
        Host.Frame();
        notes.Clear();
        Modes.SetMode(GameModeType.CombatMode, "no battle's data", forceLoad: true);
        Until(() => notes.Contains("no battle"));
        Enter(GameModeType.HubMode, forceLoad: true);
        Assert.Equal(["unload Battle", "load Battle", "mute", "no battle", "unmute", "unload Battle"], notes);
        Assert.Equal(0, WindowsManager.GetWindowCountForLayer(UILayer.POPUP));
    }

    [Fact]
    public void Several_fingers_play_only_while_nothing_covers_the_battle()
    {
        Enter(GameModeType.CombatMode);
        WindowsManager.Open("Samples/SampleScreen", UILayer.SCREEN);
        Assert.True(WindowsManager.MultiTouchEnabled);
        var popup = WindowsManager.Open<WindowController>("Samples/SamplePopup", UILayer.POPUP)!;
        Assert.False(WindowsManager.MultiTouchEnabled);
        popup.Close();
        Until(() => popup.Live() == null);
        Assert.True(WindowsManager.MultiTouchEnabled);
    }

    [Fact]
    public void A_battle_that_nobody_can_show_leaves_nobody_in_the_dark()
    {
        ServiceLocator.Unregister<ICombatGameManager>(this);
        Enter(GameModeType.CombatMode);
        Until(() => IsClear);
        Assert.Contains(Errors, error => error.Contains("CombatGameManager"));
        Assert.Equal("unmute", notes[^1]);
    }

    [Fact]
    public void The_scene_of_a_mode_that_was_left_does_not_come_later()
    {
        Modes.SetMode(GameModeType.ProtoMode);
        Until(() => Modes.GameModeObject != null && Boot.Get<AssetManager>()!.GetBundle("sc_cor_mainmenu_bundle", out _));
        Enter(GameModeType.TransitionMode, forceLoad: true);
        Assert.Equal("sc_cor_transition", Scenes.Active.Name);
        Assert.False(Boot.Get<AssetManager>()!.GetBundle("sc_cor_mainmenu_bundle", out _));
    }
}
