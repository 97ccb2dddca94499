/*
 * Takes the GameModeManager through changes of mode, including forced, dropped and failing ones.
 * RecordingMode notes the steps of the modes, Ready lists the modes that were reached, and IsClear
 * tells that the player can see again. A change runs over many frames, so the tests wait for a
 * step or a fader state and then make the next request at just that point.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

public sealed class GameModeManagerTests : ModeTest
{
    [Fact]
    public void One_mode_goes_before_the_next_comes()
    {
        Enter(GameModeType.HubMode, "login");
        RecordingMode.Steps.Clear();
        // Asking for the current mode without force starts nothing, so the screen is clear right
        // after the call.
        Modes.SetMode(GameModeType.HubMode);
        Assert.True(IsClear);

        bool dark = false;
        Modes.SetMode(GameModeType.DistrictMode, "quarry", () => dark = true);
        Until(() => dark);
        // When the screen is dark, type and data are already those of the new mode while the old
        // object still stands. Code that runs in this callback must not take the one for the
        // other.
        Assert.Equal((GameModeType.DistrictMode, "quarry"), (Modes.CurrentModeType, Modes.CurrentModeData));
        Assert.Equal("HubMode", Modes.GameModeObject?.Name);
        Until(() => Ready.Count == 2);

        // The old mode is destroyed before the new one loads, so the two are not in memory
        // together.
        Assert.Equal(
            [
                "HubMode out", "HubMode unload", "HubMode destroyed", "DistrictMode out", "DistrictMode load",
                "DistrictMode in", "DistrictMode ready with quarry",
            ],
            RecordingMode.Steps);
        Assert.Equal([GameModeType.HubMode, GameModeType.DistrictMode], Ready);
        Assert.True(IsClear);
    }

    /// <summary>
    /// A battle at either end of the change selects the CombatMode view, and other changes show
    /// ModeChange.
    /// </summary>
    [Theory]
    [InlineData(GameModeType.HubMode, GameModeType.DistrictMode, "ModeChange")]
    [InlineData(GameModeType.HubMode, GameModeType.CombatMode, "CombatMode")]
    [InlineData(GameModeType.CombatMode, GameModeType.HubMode, "CombatMode")]
    public void Battles_have_a_loading_view_of_their_own(GameModeType from, GameModeType to, string view)
    {
        Enter(from);
        Modes.SetMode(to);
        Assert.StartsWith(view, Assert.Single(ShownViews));
    }

    [Fact]
    public void A_forced_change_takes_the_place_of_the_one_under_way()
    {
        Enter(GameModeType.HubMode);
        var first = Modes.GameModeObject;
        // Force rebuilds even the current mode, with a new object.
        Enter(GameModeType.HubMode, forceLoad: true);
        Assert.NotSame(first, Modes.GameModeObject);

        RecordingMode.Steps.Clear();
        Modes.SetMode(GameModeType.DistrictMode);
        Until(() => RecordingMode.Steps.Contains("DistrictMode load"));
        // Without force a request made during a change is dropped, and the district stays the
        // current type. The forced one below breaks the change off: the district is destroyed
        // without having come in or been reported ready.
        Modes.SetMode(GameModeType.HubMode);
        Assert.Equal(GameModeType.DistrictMode, Modes.CurrentModeType);
        Enter(GameModeType.TransitionMode, forceLoad: true);

        Assert.DoesNotContain("DistrictMode in", RecordingMode.Steps);
        Assert.Equal("DistrictMode destroyed", RecordingMode.Steps[^1]);
        Assert.Equal([GameModeType.HubMode, GameModeType.HubMode, GameModeType.TransitionMode], Ready);
        Assert.True(IsClear);
    }

    [Fact]
    public void A_request_dropped_during_the_fade_in_is_reported_and_leaves_no_loading_view()
    {
        Modes.SetMode(GameModeType.HubMode);
        // The fade-in still belongs to the running change, so a request made now is dropped. Its
        // config must hear of that through OnCancelled, once, as the caller would otherwise wait.
        Until(() => WindowsManager.Instance!.GetFaderState() == FaderController.FaderState.FADING_IN);
        int cancelled = 0;
        Modes.SetMode(GameModeType.TransitionMode, new TransitionMode.Config { OnBeforeFadeIn = () => { }, OnCancelled = () => cancelled++ });

        Until(() => Ready.Count == 1 && IsClear);
        Assert.Equal(1, cancelled);
        Assert.Equal(GameModeType.HubMode, Modes.CurrentModeType);
    }

    [Fact]
    public void A_missing_mode_leaves_the_player_where_he_is()
    {
        Enter(GameModeType.HubMode);
        Modes.SetMode(GameModeType.Undefined);
        Until(() => Errors.Count > 0);
        Until(() => IsClear);
        Assert.Equal("Problem finding game mode Undefined", Assert.Single(Errors));
        Assert.Equal(GameModeType.HubMode, Modes.CurrentModeType);
        // The failed request must not block the manager, so an ordinary change still works
        // afterwards.
        Enter(GameModeType.DistrictMode);
    }

    [Fact]
    public void A_missing_mode_does_not_light_up_the_way_to_another()
    {
        Enter(GameModeType.HubMode);
        Modes.SetMode(GameModeType.Undefined);
        // This request follows before the missing mode has been noticed. The failure must not
        // start a fade-in of its own, so there is one loading view and the fader rests while the
        // district loads.
        Modes.SetMode(GameModeType.DistrictMode);
        Until(() => RecordingMode.Steps.Contains("DistrictMode load"));
        Assert.Single(Errors);
        Assert.Single(ShownViews);
        Assert.Equal(FaderController.FaderState.FADE_IDLE, WindowsManager.Instance!.GetFaderState());
        Until(() => Ready.Count == 2);
        Assert.True(IsClear);
    }

    /// <summary>
    /// Each case breaks another step of the change. The error has to be reported and the screen has
    /// to clear all the same.
    /// </summary>
    [Theory]
    [InlineData("out")]
    [InlineData("load")]
    [InlineData("unload")]
    [InlineData("in")]
    public void A_mode_that_fails_leaves_nobody_in_the_dark(string step)
    {
        Enter(GameModeType.HubMode);
        RecordingMode.FailsIn = step;
        Enter(GameModeType.DistrictMode);
        Until(() => IsClear);
        Assert.NotEmpty(Errors);
        Assert.All(Errors, error => Assert.Contains("broken " + step, error));
    }

    [Fact]
    public void The_way_back_leads_to_the_mode_and_its_windows()
    {
        Enter(GameModeType.HubMode);
        GameModeHelper.SetModeWithReturn(GameModeType.DistrictMode, new());
        Until(() => Ready.Count == 2);
        var config = new BaseModeConfig();
        // A return to the hub is pending, so the check goes there and not to the TransitionMode
        // asked for, and puts the windows to restore into the config.
        GameModeHelper.SetModeWithReturnCheck(GameModeType.TransitionMode, config);
        Until(() => Ready.Count == 3);
        Assert.Equal(GameModeType.HubMode, Ready[^1]);
        Assert.NotNull(config.WindowsInfo);

        config = new BaseModeConfig();
        // The return has been used up by now. The change goes to the mode asked for, and the
        // config notes the hub as the mode before.
        GameModeHelper.SetModeWithReturnCheck(GameModeType.DistrictMode, config);
        Until(() => Ready.Count == 4);
        Assert.Equal((GameModeType.DistrictMode, GameModeType.HubMode), (Ready[^1], config.PrevModeType));
    }
}
