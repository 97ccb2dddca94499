/*
 * Plays the player's siege of his own castle and reads the results screens that it opens. One test
 * lets the battle run by itself, past the first fallen room to the fallen castle. The other stays
 * in manual control and ends the match by forfeit or by the death of the party. Both leave the
 * texts to Expect, which needs a results screen to be open already.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>A player who tests his own defence learns how his castle has fared.</summary>
public sealed class CastleTestTests() : HudTest("Veteran")
{
    [Fact]
    public void Each_room_and_then_the_castle_falls()
    {
        Enter(() => BattleManager.StartTestSiegeBattle(null), AutoControlStates.FULL);
        while (Find<SiegeResultsScreenController>() == null)
            Seconds(0.5);
        Expect("Main Gate has fallen", "Nothing here stopped");

        // The wait above ended at a room's screen. IsClosing keeps that one, on its way out, from
        // passing for the last.
        Play(() => Sim.MatchOver && Find<SiegeResultsScreenController>() is { IsClosing: false });
        Expect("Your castle has fallen", "No room could stop the attackers");
    }

    [Theory]
    [InlineData(false, "Your castle has held", "no further than here: Main Gate")]
    [InlineData(true, "Test ended early", "had not fallen")]
    public void Only_attackers_who_were_beaten_show_that_the_castle_holds(bool isGivenUp, string title, string text)
    {
        Enter(() => BattleManager.StartTestSiegeBattle(null), AutoControlStates.MANUAL);
        WaitForControl();
        if (isGivenUp)
            Battle.ForfeitMatch();
        else
            KillParty();
        Play(() => Find<SiegeResultsScreenController>() != null);
        Expect(title, text);
    }

    private void Expect(string title, string text)
    {
        Seconds(3);
        // Title and text must show together, and neither outcome may speak of loot or levels.
        Assert.True(Shows(title) && Shows(text));
        Assert.False(Shows("What you carry home") || Shows("What came of it") || Shows("No loot") || Shows("Highest level"));
        Assert.Empty(ScreenState.FindBrokenTexts());
    }
}
