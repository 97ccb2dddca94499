/*
 * Lets two whole days pass in the running game, with the gifts fetched in between, and then checks
 * in the challenge window that neither counts as missed.
 */
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Events;

public sealed class LoginStreakTests : HubTest
{
    [Fact]
    public void A_day_on_which_the_game_was_left_open_does_not_count_as_missed()
    {
        string streak = Get<DailyChallengesEventManager>().userDailyChallengeEvent!.Events.Keys.First();
        // 86,400 seconds are one day, passed here in a single frame with the window closed.
        Frame(seconds: 86_400);
        Get<GiftsNewsManager>().GetGifts();
        UntilIdle();
        Frame(seconds: 86_400);

        GoToFeature(Feature.DailyChallengeEvent, streak);
        UntilFront<DailyChallengeEventWindowController>();
        UntilIdle();
        Frame(10);

        // The prepared player has missed one day before.
        Assert.Single(Scenes.All<Label>(), label => label.ShownText == "Missed");
    }
}
