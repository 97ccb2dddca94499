/*
 * Plays three kinds of battle from entry to exit with a strong party. The result is caught through
 * the game's event system, and the cleanup must then remove the battle's managers and restore
 * clock and back button.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Battle;

public sealed class BattleRunTests : BattleTest
{
    [Theory]
    [InlineData(FIRST_LEVEL, typeof(CompleteBattleResult))]
    [InlineData("siege", typeof(CompleteSiegeResult))]
    [InlineData("coliseum", typeof(CompleteColiseumResult))]
    public void A_battle_is_entered_won_and_left(string name, Type resultKind)
    {
        CompleteBattleResult? result = null;
        using var listeners = new EventListeners();
        listeners.Listen<CompleteBattleResult>(GameEventsConstants.ON_EVENT_MATCH_RESULTS, told => result = told);
        Enter(Config(name, strong: true));

        Play(() => result != null);
        // IsType accepts the exact type alone, so a plain CompleteBattleResult would not pass for
        // a siege or the coliseum.
        Assert.IsType(resultKind, result);
        Assert.Equal(Simulation.SimSystem.ResultTypes.WIN, result!.MatchResult);

        Battle.Cleanup(changeMode: true);
        Until(() => CombatGameManager.Instance == null);
        Assert.Null(GameTickManager.Instance);
        Assert.Equal(1, Clock.Scale);
        Assert.True(WindowsManager.Instance!.BackButtonEnabled);
    }
}
