using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Runs one battle.</summary>
public sealed class CombatGameManager : Component
{
    public static CombatGameManager? Instance => null;

    public SimSystem? Sim => null;

    public void Cleanup(bool changeMode)
    {
    }
}
