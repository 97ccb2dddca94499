/*
 * Checks the account settings from the popup down to the server's data: linking a provider and
 * signing out, consent to mail, and cancelling the sheet. The tests tap through the real client,
 * then compare the stored login method with what the server holds for the player.
 */
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Account;

public sealed class AccountSettingsTests : AccountTest
{
    [Theory]
    [InlineData("GooglePlayButton", LoginMethodController.GOOGLEPLAY)]
    [InlineData("FacebookButton", LoginMethodController.FACEBOOK)]
    public void A_linked_provider_signs_out_on_the_second_tap_after_the_options_were_saved(string button, string method)
    {
        StartGame();
        EnterHub();
        bool isRestarting = false;
        // Signing out ends in a request to restart, which the test only notes and does not carry
        // out.
        Connection.RestartRequested += () => isRestarting = true;
        Open<SettingsController>(Const.SETTINGS_PREFAB, UILayer.POPUP);

        Tap(button);
        TapWhenShown(UseAccount);
        Until(() => Shows("Sign out"));
        Assert.Equal(method, Prefs.GetText(LoginMethodController.METHOD_KEY));

        // Changed just before signing out, so the option reaches the server only if it is saved on
        // the way.
        Tap("MarketingCheckbox");
        // Read while still signed in, since the server is asked about this player after the
        // sign-out.
        string player = PlayerId;
        Tap(button);
        Until(() => isRestarting);

        Assert.False(Prefs.Has(LoginMethodController.METHOD_KEY));
        Until(() => Server.Run(call => call.GetPlayer(player).Settings.Options.email));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_new_account_gets_mail_only_with_consent(int consent)
    {
        // Must be set before StartGame, because the new account takes its mail option from this
        // preference.
        Prefs.SetInt(LoginConsentController.MARKETING_PREFS_KEY, consent);
        StartGame();
        string player = PlayerId;
        Assert.Equal(consent == 1, Server.Run(call => call.GetPlayer(player).Settings.Options.email));
    }

    [Fact]
    public void Escape_cancels_the_account_sheet_and_leaves_the_settings_open()
    {
        StartGame();
        EnterHub();
        var settings = Open<SettingsController>(Const.SETTINGS_PREFAB, UILayer.POPUP);
        Tap("GooglePlayButton");
        Until(() => Find<PretendedSheetController>() != null);

        PressKey(Key.Escape);
        // Waits for the loading view as well, so that the checks see the state after the
        // cancelling is complete.
        Until(() => Find<PretendedSheetController>() == null && !Scenes.All<WindowController>().Exists(window => window.Object.Name.Contains("LoadingView")));

        // One press of Escape closes the sheet alone and must not reach the popup beneath, and the
        // login method stays guest.
        Assert.False(settings.IsClosing);
        Assert.Equal(LoginMethodController.GUEST, Prefs.GetText(LoginMethodController.METHOD_KEY));
    }
}
