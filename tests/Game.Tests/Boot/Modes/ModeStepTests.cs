/*
 * Drives mode changes through the game mode manager and checks what can be heard, seen and touched
 * afterwards. The base class installs the content and offers Enter, which waits until the mode is
 * announced as ready. The audio service and the transition's callbacks write to the same notes
 * list, so its order is the order in which things happened.
 */
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

public sealed class ModeStepTests : ModeTest
{
    private readonly List<string> notes = [];
    private readonly AudioNotes audio;

    public ModeStepTests()
    {
        audio = new(notes);
        ServiceLocator.Register<IAudioManager>(audio);
    }

    /// <summary>
    /// The locator is static, so a service left registered would still be there for the next test.
    /// </summary>
    public override void Dispose()
    {
        ServiceLocator.Unregister<IAudioManager>(audio);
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
        // The same mode is entered three times, the repeats with forceLoad. The config is handed
        // over twice, yet just one pair of notes is expected, and the entry without a config adds
        // none.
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
        // The hub was the first announcement, so the menu, which is not opened through Enter, is
        // the second.
        Until(() => Ready.Count == 2);
        Assert.Equal(["no music", "no ambience"], notes);
        Assert.Equal("sc_cor_mainmenu", Scenes.Active.Name);
    }

    [Fact]
    public void Several_fingers_play_only_while_nothing_covers_the_battle()
    {
        Enter(GameModeType.CombatMode);
        WindowsManager.Open(Alert.GENERIC_ALERT_PREFAB, UILayer.SCREEN);
        Assert.True(WindowsManager.MultiTouchEnabled);
        var popup = WindowsManager.Open<WindowController>(Alert.GENERIC_ALERT_PREFAB, UILayer.POPUP)!;
        Assert.False(WindowsManager.MultiTouchEnabled);
        popup.Close();
        // Closing takes effect later than the call, so the touch state is read once the popup is
        // gone.
        Until(() => popup.Live() == null);
        Assert.True(WindowsManager.MultiTouchEnabled);
    }

    [Fact]
    public void The_scene_of_a_mode_that_was_left_does_not_come_later()
    {
        // SetMode is called directly because Enter would wait for the end. The wait stops halfway,
        // with the mode's object made and its bundle loaded, so that the next mode interrupts the
        // loading.
        Modes.SetMode(GameModeType.ProtoMode);
        Until(() => Modes.GameModeObject != null && Boot.Get<AssetManager>()!.GetBundle("sc_cor_mainmenu_bundle", out _));
        Enter(GameModeType.TransitionMode, forceLoad: true);
        Assert.Equal("sc_cor_transition", Scenes.Active.Name);
        Assert.False(Boot.Get<AssetManager>()!.GetBundle("sc_cor_mainmenu_bundle", out _));
    }
}
