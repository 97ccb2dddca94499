using Brask.Events;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The base of level objects that listen to one type of simulation event. They may start before the battle is ready.</summary>
public abstract class SimEventListenerComponent : Component, ISimEventListener
{
    private SimEventBridge? bridge;

    protected abstract SimEventTypes EventType { get; }

    public abstract void OnSimEvent(SimEvent e);

    /// <summary>The party hero whose physics proxy has that collider, or null.</summary>
    protected static SimAgentMercenary? GetAgent(Collider collider) =>
        CombatPhysicsManager.Instance?.GetAgentFromTransform(collider.Transform) as SimAgentMercenary;

    protected override void OnStart()
    {
        RegisterListeners();
        if (bridge == null)
            this.Listen(GameEventsConstants.ON_COMBAT_GAME_MANAGER_READY, RegisterListeners);
    }

    protected override void OnDestroy() => bridge?.UnregisterFromAllEventTypes(this);

    private void RegisterListeners()
    {
        bridge = CombatGameManager.Instance?.EventReceiver;
        bridge?.RegisterForEventType(this, EventType);
    }
}
