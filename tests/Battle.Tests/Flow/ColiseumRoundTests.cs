/*
 * Plays a coliseum season through the real windows: joining, forming a party, choosing an
 * opponent, winning once and then forfeiting. Taps and waits alternate, because each window must
 * be loaded and settled before it takes input. The points promised in the opponent list are
 * compared with the stored progress, the result screen and the season's window.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Battle;

/// <summary>The veteran in the arena, whose running season he has not joined yet.</summary>
public sealed class ColiseumRoundTests : HudTest
{
    /// <summary>
    /// Runs after the base constructor has prepared the session, and empties the progress on the
    /// server so that the test has to join the season.
    /// </summary>
    public ColiseumRoundTests() : base("Veteran") => Boot.Get<PreparedSession>()!.Server.Run(call =>
    {
        call.GetPlayer(ServiceLocator.Require<IUserProvider>().User!.Id!).State<UserColiseum>().Progress.Clear();
        return true;
    });

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    /// <summary>
    /// Looked up at each use, so an assertion sees the progress as it stands at that moment.
    /// </summary>
    private static UserColiseumProgress Progress => Coliseums.UserColiseum.Progress[Coliseums.CurrentColiseumId];

    [Fact]
    public void A_win_leads_back_to_the_season_with_its_points_and_a_defeat_ends_the_streak()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Coliseum);
        Until(() => Find<ColiseumCellWidget>() != null);
        UntilLoaded();
        Seconds(1);
        Tap("Enter");
        Until(() => Find<ColiseumMainTabController>() != null);
        Seconds(1);
        Tap("_NextButton");

        FormParty();
        Tap("_StartButton");
        Until(() => Find<ColiseumOpponentListCell>() != null);
        Seconds(1);
        var weakest = Find<ColiseumOpponentListController>()!.GetInChildren<ScrollView>()!.GetCellByIndex(0)!.Get<ColiseumOpponentListCell>()!;
        // The number follows the plus sign: "+12" splits into an empty text and "12", giving 12.
        int promised = int.Parse(weakest.Object.FindDescendant("_PointGainText")!.Get<Label>()!.Text.Split('+')[1]);
        Enter(weakest.ClickedCell);
        // The way out of the battle must lead to the hub, where the season's window is expected
        // below.
        Battle.GameConfig.ReturnMode = GameModeType.HubMode;

        // Who has no points yet can't lose any.
        BattleScreens.Forfeit();
        Until(() => Find<ForfeitScreen>() is { IsIntroComplete: true });
        Assert.Equal("This battle then counts as lost.", Text("_DescriptionText"));
        // Going back closes the screen without forfeiting, so the battle goes on and can still be
        // won.
        Tap("ID_BACK");
        PlayToTheEnd();

        Play(() => Find<ColiseumResultsScreenController>() != null);
        // Gives the result screen time to finish counting before its texts are read.
        Seconds(6);
        Assert.Equal((promised, 1), (Progress.Points, Progress.Streak));
        Assert.EndsWith($"+{promised}", Text("_DeltaPoints"));
        Tap("Continue");
        Until(() => Find<ColiseumMainTabController>() != null, "the season's window");
        Until(() => Text("_PointsText") == $"{promised}");
        Assert.True(Shows("Get ready"));

        // The party from the first battle is still set, so the second one starts without
        // FormParty.
        Tap("_NextButton");
        Until(() => Find<PartyManagementWindowController>() != null);
        Seconds(1);
        Tap("_StartButton");
        Until(() => Find<ColiseumOpponentListCell>() != null);
        Seconds(1);
        Enter(() => Find<ColiseumOpponentListCell>()!.ClickedCell());
        // This time the forfeit is real. It ends the streak of 1 and with it the multiplier of
        // 1.1.
        Battle.ForfeitMatch();
        Play(() => Find<ColiseumResultsScreenController>() != null);
        Seconds(6);
        Assert.True(Shows("Your winning streak of 1 has ended. The multiplier falls from ×1.1 to ×1."));
    }

    private void FormParty()
    {
        Until(() => Find<PartyManagementWindowController>() != null);
        Seconds(1);
        for (int count = 1; count <= 3; count++)
        {
            // Picks the cells 3, 4 and 5, leaving out the first three of the list.
            Find<PartyManagementWindowController>()!.GetInChildren<ScrollView>()!.GetCellByIndex(count + 2)!.GetInChildren<UICharacterCardView>()!.OnClickCard();
            Until(() => Shows("Put in"));
            Tap("Put in");
            // The next card waits until the party has grown by this one.
            Until(() => Coliseums.GetCurrentParty(includeEmpty: false).Count == count);
            Seconds(0.5);
        }
    }
}
