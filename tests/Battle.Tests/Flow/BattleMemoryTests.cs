using System.Runtime.CompilerServices;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Battle;

public sealed class BattleMemoryTests : BattleTest
{
    [Fact]
    public void A_battle_that_was_left_leaves_memory()
    {
        var simulation = FightAWhile();
        Until(() =>
        {
            GC.Collect();
            return !simulation.IsAlive;
        }, "the simulation to be collected");
    }

    // Without inlining, so that no register still holds the battle.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference FightAWhile()
    {
        var config = Config();
        config.ReturnMode = GameModeType.TransitionMode;
        GameModeManager.Instance!.SetMode(GameModeType.CombatMode, config);
        Until(() => CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING });
        Frame(200, 1.0 / 30);
        var simulation = new WeakReference(CombatGameManager.Instance!.Sim);
        CombatGameManager.Instance.Cleanup(changeMode: true);
        Until(() => CombatGameManager.Instance == null);
        return simulation;
    }
}
