namespace Brask.Gameplay.Combat;

public static class CombatDesyncTester
{
    /// <summary>A hook at the end of every developer's battle, for re-simulating it while hunting a desync.</summary>
    public static void ResimTestForDesync()
    {
    }
}
