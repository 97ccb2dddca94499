using Brask.Sarvik.UI;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>The battle's HUD window.</summary>
public sealed class CombatHudController : WindowController
{
    public void SortPortraits()
    {
    }

    public void OnActorDied(CombatActor actor)
    {
    }

    public void OnLeaderPromote(SimEvent e)
    {
    }

    public void ForceMoveControllerDragEnd()
    {
    }
}
