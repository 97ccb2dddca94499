/*
 * Checks that the two side bars of the hub fill and slide in independently of each other and of
 * the event request. Each test first changes what the server or the game data offers, then enters
 * the hub and waits with UntilSlidIn.
 */
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Hub;

public sealed class SideBarTests() : OnlineTest(PlayerPreset.Veteran)
{
    [Fact]
    public void A_failed_event_request_still_shows_the_fixed_entries_of_both_bars()
    {
        _ = Errors;
        // The return type is written out because a lambda that only throws gives the compiler none
        // to infer. The route has to be replaced before signing in, so that the requests from then
        // on meet the refusal.
        using var refusal = Server.Routes.Replace("/user-daily-challenges", void (PlayerCall _) => throw Refusal.NotAllowed());
        SignIn();
        EnterHub();

        UntilSlidIn("MainBar");
        UntilSlidIn("LiveOpsBar");
    }

    [Fact]
    public void An_empty_bar_does_not_keep_the_other_one_off_the_screen()
    {
        // All tests share the parsed game data.
        var rows = Get<IGamedataProvider>().Gamedata!.SideBarData.Items;
        // FindAll copies the matches into a list of its own, which still holds them after
        // RemoveAll and lets the finally block put them back for the other tests.
        var removed = rows.FindAll(row => row.SidebarIds.Contains(Const.LIVEOPS_SIDE_BAR_TEXT));
        rows.RemoveAll(removed.Contains);
        try
        {
            EnterHub();
            UntilSlidIn("MainBar");
            Assert.Null(Scenes.Find("LiveOpsBar")!.GetInChildren<SideBarIcon>());
        }
        finally
        {
            rows.AddRange(removed);
        }
    }

    [Fact]
    public void An_event_that_opens_with_a_new_player_level_joins_the_bar_at_the_next_visit()
    {
        Arrange(player => player.Stat.Level = 3);
        EnterHub();
        UntilSlidIn("LiveOpsBar");
        Assert.Null(Scenes.Find("SideEvenings"));

        // The level changes on the server while the hub is open; only closing and reopening the
        // hub builds the bar anew.
        Stored(player => player.Stat.Level = 4);
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.Open(Const.MAIN_HUB_PREFAB, UILayer.SCREEN);
        Until(() => Scenes.Find("SideEvenings") != null);
    }

    /// <summary>
    /// A bar has arrived when its panel is less than one unit from its resting place at 0 and holds
    /// at least one icon.
    /// </summary>
    private void UntilSlidIn(string bar) =>
        Until(() => Scenes.Find(bar)?.FindDescendant("_SideBar") is { } panel && Math.Abs(panel.Rect!.Position.X) < 1 && panel.GetInChildren<SideBarIcon>() != null, bar);
}
