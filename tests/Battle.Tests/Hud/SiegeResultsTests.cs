/*
 * Checks the results screen that appears between two rooms of a siege: its countdown, what holds
 * the countdown up, and the way out by retreat. WaitForSummary plays until a room is won and
 * returns the open screen, which the tests then leave alone, click or quit.
 */
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Tests.Battle;

public sealed class SiegeResultsTests : HudTest
{
    [Fact]
    public void Between_the_rooms_the_siege_goes_on_by_itself_unless_the_player_steps_in()
    {
        var config = Config("siege", strong: true);
        (config.Player.Mercs[1].ID, config.Player.Mercs[1].CustomName) = ("fallen", "Old <b>Bones");
        Enter(config);
        Assert.True(Shows("Old <b>Bones"));
        // The hero has to die in the first room so that the summary has one entry that stays down.
        Battle.ActorManager.GetAllActors().Find(actor => actor.MercReg?.InstanceID == "fallen")!.MercReg!.LifeSpan = 1;
        var summary = WaitForSummary();
        Assert.True(Shows("Next battle in 1") && Shows("Retreat"));
        Assert.Single(Scenes.All<Label>(), label => label is { Text: "Stays down", Object.ActiveInTree: true });
        List<Label> labels = [];
        summary.GetAllInChildren(labels);
        Assert.Contains(labels, label => label.Text == "Old <b>Bones");

        // The level-up notice holds the countdown until it closes, and the opened retreat question
        // must hold it too: twice 12 seconds pass and the same summary is still there.
        Broadcast(ON_LEVEL_UP_NOTIFIER_LOADING);
        Seconds(12);
        PressKey(Key.Escape);
        Seconds(0.5);
        Tap("ReconsiderButton");
        Broadcast(ON_LEVEL_UP_NOTIFIER_CLOSED);
        Seconds(12);
        Assert.Same(summary, Find<SiegeResultsScreenController>());

        string room = Sim.Dungeon.Section!;
        summary.OnClickContinue();
        // The second click comes before any frame has passed and must not disturb the change of
        // room.
        summary.OnClickContinue();
        Play(() => !Battle.DungeonManager.InTransition);
        Assert.NotEqual(room, Sim.Dungeon.Section);

        summary = WaitForSummary();
        // Nobody touches this summary, so its own countdown has to close it.
        Play(() => summary.Destroyed, maxSeconds: 20);
    }

    [Fact]
    public void A_retreat_between_the_rooms_ends_the_siege()
    {
        Enter(Config("siege", strong: true));
        WaitForSummary();
        Tap("RetreatButton");
        Seconds(0.5);
        Tap("QuitButton");
        var rooms = Find<SiegeResultsScreenController>();
        // The final screen has the same type as the one between the rooms, so only a different
        // instance shows that it has opened.
        Play(() => Find<SiegeResultsScreenController>() is { } end && end != rooms);
        Seconds(1);

        Assert.Equal(SimSystem.ResultTypes.RETREAT, Sim.MatchResult);
        Assert.Equal("Retreat", Text("RetreatLabel"));
        Assert.Null(Text("RetreatButton"));
    }

    private static void Broadcast(string eventId) => GameEventsManager.Instance.BroadcastMessage(eventId);

    /// <summary>Unlike <see cref="BattleTest.Play"/>, leaves the summary open.</summary>
    private SiegeResultsScreenController WaitForSummary()
    {
        // Steps one second at a time and gives up after 360, in which case the lookup below fails
        // the test.
        for (int second = 0; second < 360 && Find<SiegeResultsScreenController>() == null; second++)
            Seconds(1);
        Seconds(0.5);
        return Find<SiegeResultsScreenController>() ?? throw Failure("No room was won.");
    }
}
