/*
 * Checks how a player moves from an identity shared by several servers to one that only this
 * server knows. The constructor creates two accounts and moves their identity files into a
 * separate folder, so the device looks new but can find the earlier identities. Each test then
 * signs in, answers the question whether the player is known here, and compares PlayerId with the
 * players from the start. Renewing replaces the secret on the device and on the server, and the
 * last two tests break that step apart.
 */
using Brask.Client;
using Brask.Pellam.UI;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.StandIn;

namespace Brask.Tests.Account;

/// <summary>A player from the time when all servers heard the same identity, on a server that has a folder of its own now.</summary>
public sealed class EarlierIdentityTests : AccountTest
{
    private readonly string player, otherAccount;

    /// <summary>
    /// The guest signs in last, so he is the player whom most tests expect back. The files are
    /// moved and not copied, because a sign-in that still found them would never ask.
    /// </summary>
    public EarlierIdentityTests()
    {
        StartGame(LoginMethodController.GOOGLEPLAY, asksForAccount: true);
        otherAccount = PlayerId;
        StartGame();
        player = PlayerId;
        StandInDevice.EarlierIdentities = Directory.CreateDirectory(Path.Combine(Device.Current.DataFolder, "earlier")).FullName;
        foreach (string file in Directory.GetFiles(Device.Current.DataFolder, "account*"))
            File.Move(file, Path.Combine(StandInDevice.EarlierIdentities, Path.GetFileName(file)));
    }

    /// <summary>
    /// The folder is static state of the device and would otherwise carry over into later tests.
    /// </summary>
    public override void Dispose()
    {
        StandInDevice.EarlierIdentities = null;
        base.Dispose();
    }

    [Fact]
    public void Whoever_was_here_goes_on_and_what_other_servers_know_opens_his_account_no_more()
    {
        BeginStart(LoginMethodController.GUEST);
        TapWhenShown("ID_KNOWN_HERE_YES");
        UntilSignedIn();
        Assert.Equal(player, PlayerId);

        // With the earlier identity itself one is somebody else now.
        foreach (string file in Directory.GetFiles(StandInDevice.EarlierIdentities!))
            File.Copy(file, Path.Combine(Device.Current.DataFolder, Path.GetFileName(file)), overwrite: true);
        StandInDevice.EarlierIdentities = null;
        StartGame();
        // The old files now lie where the device looks first, yet they no longer open the account,
        // because the renewal has replaced their secret.
        Assert.NotEqual(player, PlayerId);
    }

    [Fact]
    public void Whoever_was_here_keeps_his_other_account_and_what_this_machine_has_stored_for_him()
    {
        // Preferences as the earlier folder would hold them: those of the owner have plain keys,
        // those of the other account carry its id in front.
        File.WriteAllText(
            Path.Combine(StandInDevice.EarlierIdentities!, Prefs.FileName),
            $$"""{"ACCOUNT_PREFERENCES_OWNER": "{{player}}", "MUTED_PLAYERS_KEY": "loud", "{{otherAccount}}_MUTED_PLAYERS_KEY": "louder"}""");
        // With the current preferences gone, the expected values can come only from the earlier
        // file.
        Prefs.DeleteAll();
        BeginStart(LoginMethodController.GUEST);
        TapWhenShown("ID_KNOWN_HERE_YES");
        UntilSignedIn();
        Assert.Equal((player, "loud"), (PlayerId, Prefs.GetText("MUTED_PLAYERS_KEY")));

        BeginStart(LoginMethodController.GOOGLEPLAY);
        TapWhenShown(UseAccount);
        TapWhenShown("ID_KNOWN_HERE_YES");
        UntilSignedIn();
        // The other account's value now stands under the plain key, because signing in swaps the
        // preferences of the accounts.
        Assert.Equal((otherAccount, "louder"), (PlayerId, Prefs.GetText("MUTED_PLAYERS_KEY")));

        // What he takes back later stays taken back.
        Prefs.Delete("MUTED_PLAYERS_KEY");
        // Goes to the guest and back, so the preferences are swapped out and in again; the earlier
        // file must not fill the gap.
        StartGame();
        StartGame(LoginMethodController.GOOGLEPLAY);
        Assert.Equal((otherAccount, ""), (PlayerId, Prefs.GetText("MUTED_PLAYERS_KEY")));
    }

    [Fact]
    public void Whoever_gives_no_answer_is_asked_again_and_a_new_player_shows_nobody_his_earlier_identity()
    {
        BeginStart(LoginMethodController.GUEST);
        // Escape is pressed only once the sheet has finished moving in.
        Until(() => Find<PretendedSheetController>()?.IsIntroComplete == true);
        PressKey(Key.Escape);
        TapWhenShown("ID_LOGIN_AS_GUEST");
        // Escape was no answer, so the question comes again. After the first "no" the player
        // returns to it, and only the second "no" with the agreement creates a new player.
        TapWhenShown("ID_KNOWN_HERE_NO");
        TapWhenShown("ID_RETURN");
        TapWhenShown("ID_KNOWN_HERE_NO");
        TapWhenShown("ID_NEW_PLAYER_AGREE");
        UntilSignedIn();
        Assert.NotEqual(player, PlayerId);
    }

    [Fact]
    public void An_answer_that_is_lost_while_the_identity_changes_costs_nobody_his_player()
    {
        _ = Errors;
        // Cuts the answer and not the request: the server may have changed the secret already
        // while the client hears nothing of it.
        Server.Faults.Next("/zorv/renew", FaultStage.Answer, Fault.Cut);
        BeginStart(LoginMethodController.GUEST);
        TapWhenShown("ID_KNOWN_HERE_YES");
        Until(() => ClientErrorManager.FatalErrorActive);
        // Signs in without answering any question, so the device must get by with the secrets it
        // has kept.
        StartGame();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void A_server_that_is_restored_from_a_backup_of_that_time_still_finds_the_player()
    {
        BeginStart(LoginMethodController.GUEST);
        TapWhenShown("ID_KNOWN_HERE_YES");
        UntilSignedIn();

        var identities = new IdentityFile();
        // Renews in reverse, from the current secret to the replaced one. The server then knows
        // only the old secret, as after a restored backup, while the device holds the new one.
        var restored = new PlatformClient { ApiUrl = Server.Address }.Post("renew", new
        {
            provider = AuthProviderCode.Guest.WireName(),
            secret = identities.Find(AuthProviderCode.Guest),
            next = identities.FindReplaced(AuthProviderCode.Guest),
        });
        // A request that fails never meets this condition, so the test stops here and not at a
        // misleading sign-in.
        Until(() => restored.IsCompletedSuccessfully);
        StartGame();
        Assert.Equal(player, PlayerId);
    }
}
