/*
 * Checks how options, control type and tutorial progress hold together between the device, the
 * client and the server. The tests change them through SettingsManager, let the requests finish
 * with UntilIdle, and compare what the manager holds with what Stored reads on the server. Some
 * sign in again to see what lasts, others delay or replace an answer to see what an unlucky one
 * may overwrite.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Server;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Settings;

public sealed class SettingsManagerTests() : OnlineTest(PlayerPreset.New)
{
    /// <summary>
    /// Looked up at each use, so after a new sign-in the checks see the manager that is current
    /// then.
    /// </summary>
    private static SettingsManager Manager => SettingsManager.Instance!;

    /// <summary>
    /// The first two different step IDs in table order. Distinct comes before Take because rows may
    /// share an ID.
    /// </summary>
    private static string[] Steps => [.. Get<IGamedataProvider>().Gamedata!.FTE.Items.Select(step => step.ID).Distinct().Take(2)];

    [Fact]
    public void Options_and_the_control_type_survive_a_new_sign_in()
    {
        Manager.Settings.Options.musicVol = 0.25f;
        Manager.SaveOptions();
        Manager.SaveControlType(SimSystem.AutoControlStates.MANUAL);
        UntilIdle();
        // Saving the same control type a second time must not cause a request, which the empty
        // list below shows.
        Manager.SaveControlType(SimSystem.AutoControlStates.MANUAL);
        Assert.Empty(Connection.Client!.GetPendingRequests());

        SignIn();
        Assert.Equal((0.25f, SimSystem.AutoControlStates.MANUAL), (Manager.Settings.Options.musicVol, Manager.Settings.ControlType));
    }

    [Fact]
    public void Options_kept_at_the_end_of_a_session_are_sent_at_the_next_sign_in()
    {
        Manager.Settings.Options.sfxVol = 0.1f;
        // Nothing is sent here. The value has to wait for the next sign-in, after which client and
        // server must both have 0.1.
        Manager.KeepOptionsForNextSession();

        SignIn();
        UntilIdle();

        Assert.Equal((0.1f, 0.1f), (Manager.Settings.Options.sfxVol, Stored(player => player.Settings.Options.sfxVol)));
    }

    [Fact]
    public void A_completed_tutorial_step_and_a_changed_option_outlast_an_earlier_answer()
    {
        string[] steps = Steps;
        var release = new TaskCompletionSource();
        // Holds back the answer to the first batch until release is set, so that the changes below
        // happen while it is still on its way.
        Server.Faults.Next("/fte/batchUpdateFte", FaultStage.Answer, Fault.DelayUntil(release.Task));

        Manager.CompleteFteId(steps[0]);
        Manager.CompleteFteId(steps[1]);
        // Makes sure that the request is really under way before the option changes. Otherwise the
        // late answer would have nothing newer to overwrite.
        Until(() => Connection.Client!.GetActiveRequestCount() == 1);
        Manager.Settings.Options.musicVol = 0.1f;
        release.SetResult();
        UntilIdle();

        Assert.Equal(0.1f, Manager.Settings.Options.musicVol);
        Assert.Equal(steps, Manager.GetCompletedFteIds());
        Assert.Equal(steps, Stored(player => player.Settings.FTE));
    }

    [Fact]
    public void An_empty_answer_keeps_the_settings()
    {
        // Kept to compare the object itself, so a new one with equal values would also fail.
        var held = Manager.Settings;
        Server.Routes.Replace("/settings", (PlayerCall call) => (UserSettings?)null);
        Refused<UserSettings>(Manager.GetSettings);
        Assert.Same(held, Manager.Settings);
        Assert.Equal(["Error got null Settings"], Errors);
    }

    [Theory]
    [InlineData(0, 60)]
    [InlineData(1, 30)]
    public void The_device_decides_the_frame_rate(int limit, int framesPerSecond)
    {
        // The limit comes from the device's preferences: 0 gives 60 frames and limitFps false, 1
        // gives 30 and true.
        Prefs.SetInt(SettingsManager.LimitFpsKey, limit);
        Call<UserSettings>(Manager.GetSettings);
        Assert.Equal((framesPerSecond, limit > 0), (App.TargetFrameRate, Manager.Settings.limitFps));
    }

    [Fact]
    public void A_new_tutorial_version_skips_its_steps_once()
    {
        // Must be read before the game data is replaced below, as the new data holds only
        // constants and no steps.
        string[] steps = Steps;
        int version = Manager.Settings.FteVersion;
        // Puts the player one version behind the constant, which is what triggers the skipping.
        Arrange(player => player.Settings.FteVersion = version - 1);
        var data = Boot.Add<GamedataManager>();
        // With three dollar signs only triple braces insert a value, so the braces of the JSON can
        // stand as they are.
        data.LoadGameData($$$"""
            {"constant": {"pk": "id", "items": [{"id": "tutorial_version", "value": "{{{version}}}"}, {"id": "force_stream_close", "value": "0"},
                {"id": "fte_auto_skip", "value": "{{{steps[0]}}},{{{steps[1]}}}"}, {"id": "fte_download_step", "value": "{{{steps[1]}}}"}]}}
            """);
        ServiceLocator.Register<IGamedataProvider>(data);

        Manager.CheckAutoSkipFte();
        // The download step is the second of the skipped ones, so it counts as completed at once,
        // before the server has answered.
        Assert.True(Manager.HasCompletedFTEDownload());
        UntilIdle();

        Assert.Equal(steps, Stored(player => player.Settings.FTE));
        Assert.Equal(version, Manager.Settings.FteVersion);
        // The versions are now equal, so a second check must send nothing.
        Manager.CheckAutoSkipFte();
        Assert.Empty(Connection.Client!.GetPendingRequests());
    }
}
