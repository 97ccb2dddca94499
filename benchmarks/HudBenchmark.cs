/*
 * Enters a battle, waits until the HUD shows at least 20 enemy arrows, and pauses the simulation.
 * It then times the HUD's own calls, a whole frame with the HUD, and the same frame after closing
 * it.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Benchmarks;

public static class HudBenchmark
{
    private const int Enemies = 20;

    /// <summary>The HUD's own work in a frame: a tick, its update, and the bars' placing. Goal: 0.3 ms and 0 bytes.</summary>
    [Measure]
    public static string FrameWith20BarsAndArrows()
    {
        using var host = EngineHost.Headless();
        ShownBattleBenchmark.Boot();
        App.Run(ShownBattleBenchmark.Enter());
        while (CombatHudManager.Instance is not { HudVisible: true, HudController.EnemyArrows.Count: >= Enemies })
            host.Frame(1 / 30.0);

        var battle = CombatGameManager.Instance!;
        var hud = CombatHudManager.Instance.HudController!;
        battle.PauseSim();
        // Reports one point of health less than each enemy has, so the HUD gets a change for every
        // one of them.
        foreach (var enemy in hud.EnemyArrows.Keys.ToList())
            hud.UpdateHealthBar(enemy, -1, enemy.MercReg!.Health - 1, enemy.MercReg.HealthMax);
        // Five seconds of game time, before anything is measured.
        for (int i = 0; i < 150; i++)
            host.Frame(1 / 30.0);

        string own = Benchmark.Steps(5000, () =>
        {
            // The simulation is paused, so the tick is passed on by hand, with the same number
            // each time.
            hud.OnSimTick(battle.Sim.TotalTicks);
            hud.Update();
            SarvikCameraManager.Instance!.CamEvents!.OnPreCullEvent?.Invoke();
        }, warmUp: 5000);
        string with = Benchmark.Steps(2000, () => host.Frame(1 / 30.0), warmUp: 2000);
        // Must come after both measurements above; the last one runs while the returned text is
        // put together.
        hud.CloseImmediately();
        return $"{own}\n{"  the whole paused frame",-48} {with}\n{"  the same without the HUD",-48} {Benchmark.Steps(2000, () => host.Frame(1 / 30.0))}";
    }
}
