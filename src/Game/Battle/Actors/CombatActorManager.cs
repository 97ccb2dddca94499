using Brask.Simulation;

namespace Brask.Gameplay.Combat;

public sealed class CombatActorManager : GameManager
{
    public List<CombatActor> GetAllActors() => [];

    public CombatActor? GetActor(SimAgent agent) => null;

    public void PauseAnimations(bool paused)
    {
    }
}
