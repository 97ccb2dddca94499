/*
 * Checks how the graphics profile is chosen from the server's answer, the stored level and a local
 * guess, and what it then does to shaders, cameras and scene height. The tests first prepare
 * routes or stored settings and then call Fetch, since the choice is checked after it. The profile
 * manager is created in the constructor, which xUnit runs anew for each test.
 */
using Brask.Sarvik;
using Brask.Server;
using Engine;

namespace Brask.Tests.Online;

public sealed class RenderProfileTests : OnlineTest
{
    /// <summary>
    /// The two ends of the list: level 9 gives the first, level 0 the second.
    /// </summary>
    private const string Richest = "A_AUltra2x", Cheapest = "J_Lowest_540";

    private readonly RenderProfileManager profiles;

    public RenderProfileTests() => profiles = Boot.GetOrAdd<RenderProfileManager>();

    [Fact]
    public void The_slider_changes_shaders_and_cameras_both_ways()
    {
        Fetch();
        var camera = new SceneObject("camera").Add<Camera>();
        RenderCameraEffects.AddTo(camera);
        // As under the settings popup.
        camera.Enabled = false;
        Assert.Equal((9, 4), (profiles.GetProfileGFXLevel(), Screen.Samples));

        PlayerGFXLevel.CurrentPlayerGFXLevel = 0;
        PlayerGFXLevel.Apply();
        // The third value is the shader switch that turns specular light off, so 1 goes with the
        // cheapest profile and 0 with the richest.
        Assert.Equal((Cheapest, 100, 1, false, false), Look());

        profiles.ResetToServerProfile();
        PlayerGFXLevel.Reset();
        Assert.Equal((Richest, 1400, 0, true, true), Look());
        Assert.Equal(9, PlayerGFXLevel.CurrentPlayerGFXLevel);

        (string, int, float, bool, bool) Look() => (
            profiles.ActiveProfile!._id, ShaderGlobals.Detail, ShaderGlobals.Find("CHR_SPECULAR_OFF")!.Value.X,
            camera.Get<PostEffectsController>() is { Enabled: true, enableBloom: true }, camera.GetInChildren<FlareBatch>() != null);
    }

    [Theory]
    [InlineData(0, Cheapest, 540)]
    [InlineData(10, Richest, 0)]
    [InlineData(-1, Richest, 0)]
    public void A_stored_level_counts_if_it_is_in_the_list_and_sets_the_scene_height_after_ten_seconds(int level, string id, int height)
    {
        // Stored before the fetch. Levels 10 and -1 lie outside 0 to 9, so the richest profile is
        // expected for them, as if nothing were stored.
        Prefs.SetInt(PlayerGFXLevel.kPlayerGFXLevelSetting, level);
        Fetch();
        Boot.Add<ResolutionManager>();

        // 90 frames of 0.1 seconds make 9 seconds, when the scene height must still be 0. The next
        // 15 frames reach 10.5 seconds, past the limit of ten.
        Frame(90, seconds: 0.1);
        Assert.Equal((id, 0), (profiles.ActiveProfile!._id, Screen.SceneHeight));
        Frame(15, seconds: 0.1);
        Assert.Equal((height, 720), (Screen.SceneHeight, Screen.Height));

        // A restart fetches them again.
        Fetch();
        Assert.Equal(id, profiles.ActiveProfile._id);
    }

    [Fact]
    public void A_server_that_forbids_changes_overrules_the_stored_level()
    {
        // Level 0 alone would lead to the cheapest profile; userEditable = false makes the
        // server's choice win, which is level 6.
        Server.Routes.Replace("/user/getDeviceProfile", (PlayerCall _) => new { renderProfile = new { _id = "C_Planar_Off" }, userEditable = false });
        Prefs.SetInt(PlayerGFXLevel.kPlayerGFXLevelSetting, 0);

        Fetch();

        Assert.Equal(("C_Planar_Off", 6), (profiles.ActiveProfile!._id, profiles.GetProfileGFXLevel()));
    }

    [Fact]
    public void Failed_requests_still_end_in_a_guessed_profile_that_is_set_up()
    {
        Server.Routes.Replace("/user/getDeviceProfile", void (PlayerCall _) => throw Refusal.NotAllowed());
        Server.Routes.Replace("/get-all-rendering-profiles", void (PlayerCall _) => throw Refusal.NotAllowed());
        _ = Errors;

        Fetch();

        // With both requests refused, the suffix shows that the profile was made up on the client.
        Assert.EndsWith(" (Local)", profiles.ActiveProfile!._id);
        Assert.Equal(profiles.ActiveProfile.system_quality, QualityLevel.Current.Name);
        Assert.NotNull(MasterRenderGlobals.Instance);
    }

    /// <summary>
    /// Waits for the end of the coroutine as well as for the flag, so that the caller may read
    /// ActiveProfile.
    /// </summary>
    private void Fetch()
    {
        var fetch = App.Run(VimoOnlineServices.FetchRenderProfiles());
        Until(() => fetch.Done && RenderProfileManager.setupComplete);
    }
}
