/*
 * Links a guest to a provider's account and checks which session and which player remain, above
 * all when a step fails. Link presses the button on the provider's sheet and returns the answer as
 * text. The tests then compare SdkAccount, the session in the SDK, with the account of the user in
 * the game. Faults are set only after StartGame, because starting signs in through the same
 * requests.
 */
using Brask.Pellam.Managers;
using Brask.Server;
using static AuthenticationManager;
using static Brask.Pellam.UI.LoginMethodController;

namespace Brask.Tests.Account;

public sealed class LinkingTests : AccountTest
{
    /// <summary>
    /// Needs a signed-in user. If it equals SdkAccount after a failed link, the SDK has gone back
    /// to the guest.
    /// </summary>
    private static string PlayersAccount => Get<UserManager>().User!.Zorvex!.Id;

    [Theory]
    [InlineData(GOOGLEPLAY)]
    [InlineData(FACEBOOK)]
    public void A_linked_player_comes_back_through_the_provider_and_the_next_guest_is_asked_to_switch(string provider)
    {
        StartGame();
        string linked = PlayerId;
        Assert.Equal(ACCOUNT_NOW_LINKED, Link(provider));
        Assert.True(AnswerTo<bool>(Auth.Logout));

        // After the logout this start creates a second guest, whose attempt to link meets an
        // account that already belongs to the first.
        StartGame();
        Assert.NotEqual(linked, PlayerId);
        Assert.Equal(ACCOUNT_ALREADY_LINKED, Link(provider));
        Assert.Equal(PlayersAccount, SdkAccount());

        // The switch is a soft restart, which keeps the guest's session in the SDK.
        Engine.Prefs.SetText(METHOD_KEY, provider);
        // The provider was stored as the login method just before, so the sign-in after Reconnect
        // goes to the linked player and not to the guest.
        Connection.Disconnect(reconnect: false);
        Reconnect();
        UntilSignedIn();
        Assert.Equal(linked, PlayerId);
    }

    [Theory]
    [InlineData("/zorv/sign-in")]
    [InlineData("/user/zorvAccountExists")]
    [InlineData("/zorv/account")]
    [InlineData("/zorv/transfer")]
    public void A_failed_step_answers_Error_and_leaves_the_guest_signed_in(string path)
    {
        StartGame();
        using (Refuse(path))
            Assert.Equal(LINK_ERROR, Link(GOOGLEPLAY));

        Assert.Equal(PlayersAccount, SdkAccount());
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void If_the_guest_cannot_sign_in_again_no_session_is_left()
    {
        StartGame();
        // The second sign-in is the return to the guest. The provider's session has already
        // replaced his by then, so a failure leaves none.
        FailSignInNumber(2);
        Assert.Equal(LINK_ERROR, Link(GOOGLEPLAY));

        Assert.Null(SdkAccount());
        Assert.Contains(Errors, error => error.Contains("Code=100201"));
    }

    [Fact]
    public void After_the_transfer_the_link_holds_even_if_the_last_sign_in_fails()
    {
        StartGame();
        string linked = PlayerId;
        // The third sign-in comes after the transfer, so its failure is logged but the answer
        // still says linked.
        FailSignInNumber(3);
        Assert.Equal(ACCOUNT_NOW_LINKED, Link(GOOGLEPLAY));
        Assert.Contains(Errors, error => error.Contains("Zorv Error"));

        StartGame(GOOGLEPLAY);
        Assert.Equal(linked, PlayerId);
    }

    [Fact]
    public void A_lost_transfer_answer_does_not_lock_the_guest_out()
    {
        StartGame();
        string guest = PlayerId;
        // A cut at the answer comes after the server has handled the transfer: the game hears of a
        // failure although the accounts may have changed.
        Server.Faults.Rule = (path, stage) => path == "/zorv/transfer" && stage == FaultStage.Answer ? Fault.Cut : null;
        Assert.Equal(LINK_ERROR, Link(FACEBOOK));
        Assert.NotEmpty(Errors);

        StartGame();
        Assert.Equal(guest, PlayerId);
    }

    [Fact]
    public void Canceling_the_sheet_links_nothing()
    {
        StartGame();
        Assert.Equal(LINK_ERROR, Link(GOOGLEPLAY, tap: Cancel));
        Assert.Equal(PlayersAccount, SdkAccount());
    }

    private string Link(string provider, string tap = UseAccount) => AnswerTo<string>(done => Auth.LinkAccount(provider, done), tap);

    // Linking signs in three times: with the provider, as the guest, and with the provider again.
    private void FailSignInNumber(int number)
    {
        int requests = 0;
        IDisposable? refusal = null;
        // The rule itself lets everything pass and only switches Refuse on and off. With number 2,
        // the first request just counts, the second switches the refusal on, and the next sign-in
        // message takes it back, so later sign-ins work.
        Server.Faults.Rule = (path, stage) =>
        {
            if (path == "/zorv/sign-in" && stage == FaultStage.Request && ++requests == number)
                refusal = Refuse(path);
            else if (path == "/zorv/sign-in")
                Interlocked.Exchange(ref refusal, null)?.Dispose();
            return null;
        };
    }
}
