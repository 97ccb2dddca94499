/*
 * Checks that a finished battle can be collected by the garbage collector, shown by a weak
 * reference to its simulation going dead. Fight plays and cleans up the battle and hands back that
 * reference, and the test then collects until the target is gone.
 */
using System.Runtime.CompilerServices;
using Brask.Gameplay.Combat;

namespace Brask.Tests.Battle;

public sealed class BattleMemoryTests : BattleTest
{
    [Theory]
    [InlineData(FIRST_LEVEL)]
    [InlineData("siege")]
    public void A_finished_battle_leaves_nothing_in_memory(string name)
    {
        var simulation = Fight(name);
        Until(() =>
        {
            GC.Collect();
            return !simulation.IsAlive;
        }, "the simulation to be collected");
    }

    // A method of its own, so that no local variable still holds the battle.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference Fight(string name)
    {
        Enter(Config(name, strong: true));
        PlayToTheEnd();
        var simulation = new WeakReference(Sim);
        Battle.Cleanup(changeMode: true);
        Until(() => CombatGameManager.Instance == null);
        // The test's own field would otherwise keep the battle reachable.
        Battle = null!;
        return simulation;
    }
}
