/*
 * Follows a sign-in from the choice of a method to the player, including refusals, a full server
 * and popups that vanish or cannot open. The method is remembered in the preferences under
 * METHOD_KEY, which some tests set by hand to force a path. StartGame runs a whole start;
 * BeginStart returns early, so that the test can answer the sheets itself before UntilSignedIn.
 */
using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.UI;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Pellam.UI.LoginMethodController;

namespace Brask.Tests.Account;

public sealed class SignInTests : AccountTest
{
    private const string PlayAsGuest = "ID_LOGIN_AS_GUEST";

    [Theory]
    [InlineData(GUEST)]
    [InlineData(GOOGLEPLAY)]
    [InlineData(FACEBOOK)]
    public void A_restart_signs_the_same_player_in_without_asking(string method)
    {
        // A provider asks for the account at the first sign-in only; the guest never sees that
        // sheet.
        StartGame(method, asksForAccount: method != GUEST);
        string first = PlayerId;

        StartGame(method);
        Assert.Equal((first, method), (PlayerId, Auth.AuthType));
    }

    [Fact]
    public void Two_installations_do_not_share_a_providers_account()
    {
        StartGame(GOOGLEPLAY, asksForAccount: true);
        string first = PlayerId;

        // Clearing the preferences and all identity files, copies included, makes the device look
        // like a new installation.
        Prefs.DeleteAll();
        foreach (string file in Directory.GetFiles(Device.Current.DataFolder, "account*"))
            File.Delete(file);
        StartGame(GOOGLEPLAY, asksForAccount: true);
        Assert.NotEqual(first, PlayerId);
    }

    /// <summary>
    /// The first two cases carry the same reason, so the code alone decides between their alerts.
    /// </summary>
    [Theory]
    [InlineData(3720, "ID_ERROR_NOT_ALLOWED", "ID_ERROR_USER_BANNED")]
    [InlineData(3721, "ID_ERROR_NOT_ALLOWED", "ID_ERROR_CANNOT_CONNECT")]
    [InlineData(500, ResponseError.DISK_FULL, ResponseError.DISK_FULL)]
    public void A_refused_sign_in_shows_its_alert_and_another_method_then_works(int code, string reason, string message)
    {
        // The alert's button only requests a restart; the test has to carry it out.
        Connection.RestartRequested += Reconnect;
        using (Refuse("/zorv/sign-in", code, reason))
        {
            BeginStart(GUEST);
            Until(() => Shows(LocalizationManager.Instance!.Localize(message)));
        }
        // The refusal has ended with the block above, so the sign-in after this tap can succeed.
        Tap(LocalizationManager.Instance!.Localize("ID_BUTTON_CONTINUE"));
        TapWhenShown("ID_LOGIN_DEVICE_ACCOUNT");
        TapWhenShown(UseAccount);

        UntilSignedIn();
        Assert.Equal(GOOGLEPLAY, Auth.AuthType);
        Assert.Contains(Errors, error => error.Contains($"Code={code}"));
    }

    [Fact]
    public void Whoever_comes_to_a_crowded_server_waits_and_gets_in_by_himself()
    {
        // The refusal holds until the queue text appears. Nothing is tapped afterwards, so the
        // game must try again by itself.
        using (Refuse("/zorv/sign-in", 429, ResponseError.TRY_LATER))
        {
            BeginStart(GUEST);
            TapWhenShown(Cancel);
            TapWhenShown(PlayAsGuest);
            Until(() => Shows(LocalizationManager.Instance!.Localize("ID_QUEUE_TEXT")));
        }
        UntilSignedIn();
        Until(() => Find<PretendedSheetController>() == null);
        Assert.False(ClientErrorManager.FatalErrorActive);
    }

    [Fact]
    public void Canceling_the_providers_sheet_only_asks_again()
    {
        BeginStart(FACEBOOK);
        TapWhenShown(Cancel);
        TapWhenShown(PlayAsGuest);

        UntilSignedIn();
        Assert.False(ClientErrorManager.FatalErrorActive);
    }

    [Fact]
    public void A_method_popup_that_vanishes_comes_back_and_only_the_newest_caller_is_answered()
    {
        StartGame();
        List<string> answered = [];
        // Game Center cannot be used here, so authenticating logs an error and opens the popup
        // with the methods.
        Prefs.SetText(METHOD_KEY, GAMECENTER);
        Auth.Authenticate(_ => answered.Add("old"));
        Until(() => Find<LoginMethodController>() != null);
        // The popup disappears without a choice, which leaves the first caller waiting. The second
        // call opens it again and takes his place.
        WindowsManager.CloseAllOnLayer(UILayer.CRITICAL);
        Auth.Authenticate(_ => answered.Add("new"));

        TapWhenShown(PlayAsGuest);
        Until(() => answered.Count > 0);
        Assert.Equal(["new"], answered);
        Assert.Contains(Errors, error => error.Contains("Game Center"));
    }

    [Fact]
    public void A_method_popup_that_cannot_open_ends_in_the_alert()
    {
        StartGame();
        Prefs.SetText(METHOD_KEY, "PIGEON");
        // With instantiate: false this gets the loaded prefab itself. Without its controller, the
        // popup that the unknown method calls for cannot open.
        UIPrefabsManager.Load(PATH, instantiate: false)!.Get<LoginMethodController>()!.DestroyNow();
        Auth.Authenticate(_ => Assert.Fail("Nobody signed in."));

        Until(() => ClientErrorManager.FatalErrorActive);
        // The state must not stay in the middle of a sign-in, although no callback ever came.
        Assert.Equal(AuthenticationManager.AuthenticationState.UNKNOWN, Auth.AuthState);
        Assert.Contains(Errors, error => error.Contains("Invalid login method: PIGEON"));
    }
}
