/*
 * Checks that names chosen by players are drawn literally, neither translated as a text id nor
 * read as markup. RenameAll gives all stored players, heroes, castles and clans the same awkward
 * name before signing in, and the test then opens one preview screen after another and compares
 * the raw text of each label with what it shows.
 */
using Brask.Client.Model;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests;

public sealed class PlayersWordsTests() : OnlineTest(PlayerPreset.Veteran)
{
    /// <summary>Looks like a text id and a tag.</summary>
    private const string WORDS = "ID_NOW </size>";

    [Fact]
    public void Names_of_players_heroes_castles_and_clans_are_shown_as_they_were_written()
    {
        RenameAll();
        SignIn();
        EnterHub();
        // The hub itself shows some names, so a screen counts as filled only when there are more
        // than these.
        int inHub = FindNames().Count;

        foreach (string screen in (string[])["HeroPicker", "OwnProfile", "KickMember", "ClanHelp", "ClanChat", "ClanContestRanking", "ArenaOpponents", "SiegeRanking", "SiegeDefences", "SiegeVictory"])
        {
            PreviewScreen.All[screen].Open();
            Until(() => FindNames().Count > inHub, screen);
            UntilIdle();
            Frame(60);
            // Text still holds the tag even if drawing swallows it, so ShownText is what has to be
            // checked. Case is ignored because a label may show its text in capitals.
            Assert.All(FindNames(), label => Assert.Contains(WORDS, label.ShownText, StringComparison.OrdinalIgnoreCase));
            // The valley may report visitors, whom the profile has brought.
            Until(() =>
            {
                WindowsManager.CloseAllOnLayer(UILayer.POPUP);
                return WindowsManager.Instance?.GetTopWindowConfig()?.winController is HubUIController;
            });
        }
    }

    /// <summary>
    /// Searches by the tag half only: a label whose ID_NOW had been translated is still found, and
    /// then fails the check.
    /// </summary>
    private static List<Label> FindNames() => [.. ScreenState.Labels.Where(label => label.Text.Contains("</size>", StringComparison.OrdinalIgnoreCase))];

    private void RenameAll() => Server.Run(call =>
    {
        foreach (string id in call.Store.Keys<User>())
        {
            var player = call.GetPlayer(id);
            (player.User.Nickname, player.Castle.CastleName) = (WORDS + "#0001", WORDS);
            foreach (var hero in player.Heroes)
                hero.CustomName = WORDS;
        }
        foreach (string id in call.Store.Keys<Guild>())
            call.Store.Find<Guild>(id)!.Name = WORDS;
        return true;
    });
}
