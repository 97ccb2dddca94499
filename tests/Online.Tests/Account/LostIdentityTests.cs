/*
 * Damages or deletes what the device remembers of a player and checks who comes back at the next
 * start. The identity lies in two files with a copy of each, beside the preferences. One loss must
 * be made good without a question; when all files are lost, the player is found through a saved
 * game or has to agree to begin anew. Dispose resets the saved games, which are static and would
 * reach other tests.
 */
using Brask.Pellam;
using Brask.Pellam.UI;
using Brask.Sarvik.App;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using ZorvSDK.StandIn;

namespace Brask.Tests.Account;

public sealed class LostIdentityTests : AccountTest
{
    private const string Settings = "settings.json";

    private static readonly string[] allFiles = ["account", "account.copy", "account.key", "account.key.copy"];

    [Theory]
    [InlineData(Settings)]
    [InlineData("account")]
    [InlineData("account.key")]
    [InlineData("account.copy", "account.key.copy")]
    public void One_damage_costs_nobody_his_player(params string[] files)
    {
        StartGame();
        string player = PlayerId;

        // The second damage below hits the counterparts: after "account" comes "account.copy", and
        // after "account.key.copy" comes "account.key", as [..^5] cuts off ".copy". The settings
        // have no copy and drop out, so their case ends with a plain restart.
        Damage(files);
        StartGame();
        Assert.Equal(player, PlayerId);

        // The damage has been mended, so that the next one costs nothing either.
        Damage(files.Where(file => file != Settings).Select(file => file.EndsWith(".copy") ? file[..^5] : file + ".copy"));
        StartGame();
        Assert.Equal(player, PlayerId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_lost_his_key_is_found_in_his_own_saved_game(bool areGone)
    {
        StartGame();
        string player = PlayerId;
        StandInDevice.SavedAccounts = new SavedAccounts(Server);
        Assert.Matches(@"^\w+$", StandInDevice.SavedAccounts.List()[0].PlayerName);
        // Files cut short and files that are missing must both lead to the saved game, hence the
        // two cases.
        Damage(allFiles);
        if (areGone)
            Array.ForEach(allFiles, file => File.Delete(PathOf(file)));

        // The back key gives no answer.
        BeginStart(LoginMethodController.GUEST);
        Until(() => Find<PretendedSheetController>() is { IsIntroComplete: true });
        PressKey(Key.Escape);
        TapWhenShown("ID_LOGIN_AS_GUEST");
        TapWhenShown("ID_LOST_ACCOUNT_PLAY");
        UntilSignedIn();
        Assert.Equal(player, PlayerId);

        // Nothing is tapped this time, so the recovered identity must have been written back to
        // the device.
        StartGame();
        Assert.Equal(player, PlayerId);
    }

    [Fact]
    public void On_another_server_nobody_begins_anew_without_being_asked()
    {
        StartGame();
        string player = PlayerId;
        // No saved accounts are set in this test, so nothing is left that could name the player.
        Damage(allFiles);

        BeginStart(LoginMethodController.GUEST);
        // Canceling must not create a player; only the explicit agreement further down does.
        TapWhenShown(Cancel);
        TapWhenShown("ID_LOGIN_AS_GUEST");
        TapWhenShown("ID_NEW_PLAYER_AGREE");
        UntilSignedIn();

        Assert.NotEqual(player, PlayerId);
        // The unreadable file is put aside under another name and not lost to the new identity.
        Assert.True(File.Exists(PathOf("account.damaged")));
    }

    [Fact]
    public void The_identity_of_an_older_version_is_taken_over()
    {
        string secret = new('7', 64), player = Server.PreparePlayer("older", PlayerPreset.Veteran);
        Server.Run(call => PublisherLinks.AddIdentity(call, "older", "guest", secret));
        EncryptedPlayerPrefs.SetString("ZorvSDK.StandIn.guest.identity", secret);

        StartGame();
        // The old identity was in the preferences only. Clearing them proves that the first start
        // moved it elsewhere.
        Prefs.DeleteAll();
        StartGame();

        Assert.Equal(player, PlayerId);
    }

    public override void Dispose()
    {
        StandInDevice.SavedAccounts = null;
        base.Dispose();
    }

    private static string PathOf(string file) => Path.Combine(Device.Current.DataFolder, file);

    /// <summary>
    /// Cuts the last nine bytes off each file, so that it exists but is incomplete. The files must
    /// exist and be at least nine bytes long, or this throws.
    /// </summary>
    private static void Damage(IEnumerable<string> files)
    {
        foreach (string file in files)
        {
            if (file == Settings)
                Prefs.DeleteAll();
            else
                File.WriteAllBytes(PathOf(file), File.ReadAllBytes(PathOf(file))[..^9]);
        }
    }
}
