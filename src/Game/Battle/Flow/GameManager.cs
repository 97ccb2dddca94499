using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The base of the managers that <see cref="CombatGameManager"/> initialises and cleans up in template order.</summary>
public abstract class GameManager : Component
{
    /// <summary>Runs to completion before the next manager's, so it may rely on the earlier ones.</summary>
    /// <param name="config">The battle's <see cref="Sarvik.CombatMode.CombatModeConfig"/>.</param>
    public virtual IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        yield break;
    }

    /// <summary>Releases what <see cref="Init"/> set up.</summary>
    public virtual void CleanUp()
    {
    }
}
