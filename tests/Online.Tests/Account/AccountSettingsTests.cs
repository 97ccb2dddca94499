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
        Connection.RestartRequested += () => isRestarting = true;
        Open<SettingsController>(Const.SETTINGS_PREFAB, UILayer.POPUP);

        Tap(button);
        TapWhenShown(UseAccount);
        Until(() => Shows("Sign out"));
        Assert.Equal(method, Prefs.GetText(LoginMethodController.METHOD_KEY));

        Tap("MarketingCheckbox");
        string player = PlayerId;
        Tap(button);
        Until(() => isRestarting);

        Assert.False(Prefs.Has(LoginMethodController.METHOD_KEY));
        Assert.False(Server.Run(call => call.GetPlayer(player).Settings.Options.email));
    }
}
