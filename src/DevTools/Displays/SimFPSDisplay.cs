/*
 * Draws the battle's tick total on a button that hides the display, with an empty caption while
 * there is no simulation and no button without a GameTickManager.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows how far the battle's simulation is.</summary>
public sealed class SimFPSDisplay : RateDisplay
{
    /// <summary>
    /// Lower than FPSDisplay, which keeps the default of 0.
    /// </summary>
    protected override float Top => 42;

    protected override void Draw(Vector2 size)
    {
        if (GameTickManager.Instance != null && DevGui.Button(CombatGameManager.Instance is { HasSim: true } battle ? $"tick {battle.Sim.TotalTicks}" : "", size))
            Toggle();
    }
}
