/*
 * Checks the settings screen and the popups for the e-mail address and the account name, from
 * input to what is stored. Options take effect on the device at once but reach the server only
 * when the screen closes, so the tests open it with OpenSettings, change something and call Leave
 * before they read the stored player. The name tests also go through the question that is asked
 * before a name is sent, and through a refusal by the server.
 */
using Brask.Client.Model;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Settings;

public sealed class SettingsScreenTests() : HubTest(PlayerPreset.AfterTutorial)
{
    [Fact]
    public void Changes_are_saved_when_the_screen_closes_and_the_hub_comes_back()
    {
        OpenSettings();
        Tap("MusicSlider");
        Tap("LimitFpsCheckbox");
        Tap("MarketingCheckbox");
        Assert.Equal(30, App.TargetFrameRate);
        // The frame rate has already changed, but the server must still have the first volume
        // until the screen is left.
        Assert.Equal(Options.MusicVolOrig, Stored(player => player.Settings.Options.musicVol));

        Leave();

        var options = Stored(player => player.Settings.Options);
        // A tap lands in the middle of the slider, hence one half with a little tolerance.
        Assert.Equal(0.5f, options.musicVol, 0.02f);
        Assert.True(options.email);
        // The default of -1 tells a choice that was never written from a refusal, which is 0.
        Assert.Equal((1, 1), (Prefs.GetInt(SettingsController.QUALITY_SETTINGS_LIMIT_FPS_KEY), Prefs.GetInt(LoginConsentController.MARKETING_PREFS_KEY, -1)));
    }

    [Fact]
    public void Just_looking_sends_nothing_and_keeps_a_refusal_of_marketing()
    {
        // The device says no while the account says yes. Opening and closing the screen must
        // settle this neither by a request nor by overwriting the refusal.
        Prefs.SetInt(LoginConsentController.MARKETING_PREFS_KEY, 0);
        SettingsManager.Instance!.Settings.Options.email = true;
        int requests = 0;
        using var counter = Server.Routes.Replace("/settings/options", (PlayerCall _) => ++requests);

        OpenSettings();
        Leave();

        Assert.Equal((0, 0), (requests, Prefs.GetInt(LoginConsentController.MARKETING_PREFS_KEY)));
    }

    [Fact]
    public void Reset_brings_the_first_volumes_back_and_limits_the_frame_rate()
    {
        OpenSettings();
        // Moving the slider first gives the reset something to undo; otherwise the stored first
        // volume would prove nothing.
        Tap("SfxSlider");
        Tap("Reset");
        Assert.Equal((true, 30), (SettingsManager.Instance!.Settings.limitFps, App.TargetFrameRate));
        Leave();
        Assert.Equal(Options.SfxVolOrig, Stored(player => player.Settings.Options.sfxVol));
    }

    [Fact]
    public void A_high_quality_warns_once_and_is_applied_after_the_notice_on_leaving()
    {
        Sarvik.DevTools.OfflineRenderProfiles.Use(Boot, "3");
        var settings = OpenSettings();
        Scenes.Find("_QualitySlider")!.Get<Slider>()!.Value = 9;
        // Setting the value from code does not end a drag, so the end of the selection is reported
        // by hand. The second report further down must bring no alert.
        settings.FinishedSelectingQuality();
        UntilFront<AlertController>();
        PressKey(Key.Escape);
        UntilFront<SettingsController>();
        settings.FinishedSelectingQuality();
        Assert.Same(settings, Front);

        PressKey(Key.Escape);
        UntilFront<AlertController>();
        // While the notice is open the new level is not yet in force; the Escape in Leave closes
        // the notice, and only then is 9 kept.
        Assert.NotEqual(9, PlayerGFXLevel.CurrentPlayerGFXLevel);
        Leave();

        Assert.Equal(9, Prefs.GetInt("PlayerGFXLevelSetting"));
        // Leave expects the hub after a single Escape, so this also shows that an unchanged
        // quality brings no second notice.
        OpenSettings();
        Leave();
    }

    [Theory]
    [InlineData("keeper@valley.example", true)]
    [InlineData("keeper@valley", false)]
    public void Only_a_whole_address_can_be_confirmed(string address, bool isValid)
    {
        string? chosen = null;
        Open<EnterEmailController>(EnterEmailController.PATH, UILayer.POPUP, popup => popup.Init((string email) => chosen = email));
        Type("UsernameInputField", address);
        TapOver("ConfirmButton");
        // A whole address reaches both the callback and the preferences; an incomplete one leaves
        // the callback uncalled and the stored text empty.
        Assert.Equal((isValid ? address : null, isValid ? address : ""), (chosen, Prefs.GetText("EMAIL")));
    }

    /// <summary>
    /// The first name has only two letters and fails on length; the second is long enough but
    /// contains underscores.
    /// </summary>
    [Theory]
    [InlineData("Al", "Between ")]
    [InlineData("Zoe_the_Great", "Letters, digits")]
    public void A_name_that_can_not_be_stays_with_the_reason_when_the_grey_button_is_pressed(string name, string reason)
    {
        Open<EditAccountNameController>(EditAccountNameController.PATH, UILayer.POPUP);
        InputFeed.Type(name);
        Frame(2);
        TapOver("ConfirmButton");
        Frame(5);
        Assert.True(Shows(reason));
        Assert.True(Shows(name));
    }

    [Fact]
    public void A_name_can_be_confirmed_after_the_question_was_declined()
    {
        var confirmed = Heard(EditAccountNameController.CONFIRMED_EVENT);
        var closed = Heard(EditAccountNameController.CLOSED_EVENT);
        Open<EditAccountNameController>(EditAccountNameController.PATH, UILayer.POPUP);
        PressKey(Key.Backspace);
        // This Enter, pressed before a new name is typed, must not count as a confirmation; the
        // single event at the end depends on it.
        PressKey(Key.Enter);
        Frame(2);
        // The leading space has to be gone from the stored name, which must start with the I.
        InputFeed.Type(" Ingrid");
        Frame(2);
        PressKey(Key.Enter);
        UntilFront<AlertController>();
        Tap("Back");
        UntilFront<EditAccountNameController>();
        Tap("ConfirmButton");
        UntilFront<AlertController>();
        Frame(60);
        PressKey(Key.Enter);
        UntilFront<HubUIController>();

        Assert.StartsWith("Ingrid", Stored(player => player.User.Nickname));
        // The declined question must have raised neither event, so each was heard once, for the
        // final yes.
        Assert.Equal((1, 1), (confirmed.Count, closed.Count));
    }

    [Fact]
    public void A_name_that_the_server_refuses_can_be_changed()
    {
        _ = Errors;
        // Holds back the refusal until the test completes it, which leaves time to look at the
        // popup while the request is under way.
        var answer = new TaskCompletionSource();
        var refusing = Refusing("/user/set-nickname");
        Server.Faults.Next("/user/set-nickname", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        Open<EditAccountNameController>(EditAccountNameController.PATH, UILayer.POPUP);
        InputFeed.Type("Ingrid");
        Frame(2);
        Tap("ConfirmButton");
        var question = UntilFront<AlertController>();
        Tap("Yes");
        Until(() => question.Destroyed);
        var popup = Find<EditAccountNameController>()!;
        // The popup is only made invisible, not destroyed, so that it can come back if the server
        // refuses.
        Assert.Equal(0, popup.Get<OpacityGroup>()!.Alpha);

        answer.SetResult();
        UntilFront<AlertController>();
        Tap("Continue");
        UntilFront<EditAccountNameController>();
        // The refusal is ended by hand in the middle of the test, so that the same name goes
        // through at the second try.
        refusing.Dispose();
        Tap("ConfirmButton");
        UntilFront<AlertController>();
        Tap("Yes");
        Until(() => popup.Destroyed);
    }

    private SettingsController OpenSettings()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Settings);
        return UntilFront<SettingsController>();
    }

    /// <summary>
    /// One Escape must be enough to reach the hub. Waiting for idle afterwards lets the save finish
    /// before a test reads the stored values.
    /// </summary>
    private void Leave()
    {
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
        UntilIdle();
    }
}
