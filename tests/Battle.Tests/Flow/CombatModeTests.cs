/*
 * Checks how the combat mode enters, replaces and abandons a battle. The constructor registers an
 * audio manager that writes its calls into a list, and the tests read the order of loading, muting
 * and unmuting from it.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Battle;

public sealed class CombatModeTests : BattleTest
{
    private readonly List<string> audioCalls = [];

    public CombatModeTests() => ServiceLocator.Register<IAudioManager>(new AudioNotes(audioCalls));

    [Fact]
    public void A_battle_is_heard_once_it_stands_and_a_forced_one_replaces_it()
    {
        var first = Enter();
        Assert.Equal(["load Battle", "mute", "unmute"], audioCalls);
        Assert.True(first.LastLevelLoadTime > 0);
        // Waits until the first battle has settled and the fader is idle, so that the second entry
        // replaces a finished scene.
        Until(() => Device.Current.StayAwake && IsClear);

        WindowsManager.Open(Alert.GENERIC_ALERT_PREFAB, UILayer.POPUP);
        Frame(2);
        audioCalls.Clear();
        Enter();
        // The old sounds must be unloaded before the same bank is loaded again.
        Assert.Equal(["unload Battle", "load Battle", "mute", "unmute"], audioCalls);
        Assert.Equal(0, WindowsManager.GetWindowCountForLayer(UILayer.POPUP));
        Assert.True(first.Destroyed);
    }

    [Fact]
    public void A_battle_that_cannot_be_built_leaves_nobody_in_the_dark()
    {
        var config = Config();
        // The failure comes while the battle is being built; the player must still end in the
        // return mode, with sound on and no fader.
        config.DebugDungeonModelID = "no_such_dungeon";
        config.ReturnMode = GameModeManager.GameModeType.TransitionMode;
        GameModeManager.Instance!.SetMode(GameModeManager.GameModeType.CombatMode, config);

        Until(() => Scenes.Active.Name == "sc_cor_transition" && IsClear);
        Assert.Contains(Errors, error => error.Contains("no_such_dungeon"));
        Assert.Contains("unmute", audioCalls);
        Assert.Null(CombatGameManager.Instance);
    }

    private static bool IsClear => WindowsManager.Instance!.GetFaderState() == FaderController.FaderState.IDLE;
}
