/*
 * Keeps one capsule object per agent in actorPhysObjs and moves it after the agent's visible actor
 * every frame. CreateCombatPhysicsActor adds a capsule, and a DESTROY event or CleanUp removes it.
 * Splash events take a separate path: OnSimEvent converts them to world units and SetOffProps
 * triggers the props within range. Init must be run for either event to arrive, and
 * UpdatePhysicsProps must supply the props.
 */
using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Gives each party hero an invisible capsule, so that trigger volumes in the level can tell who entered them, and lets
/// skill splashes set off the level's props. Nothing here affects the simulation.
/// </summary>
public sealed class CombatPhysicsManager : GameManager, ISimEventListener
{
    private const float FollowRate = 25;

    /// <summary>
    /// Weak, so this static field alone does not keep a discarded manager in memory.
    /// </summary>
    private static WeakReference<CombatPhysicsManager>? instance;

    private readonly Dictionary<SimAgent, Transform> actorPhysObjs = [];
    private List<FXPropAnimationTrigger> fxProps = [];
    private SimEventBridge? eventReceiver;

    public static CombatPhysicsManager? Instance => instance.Live();

    /// <summary>
    /// As an iterator it does nothing until it is stepped; the registrations happen on the first
    /// step.
    /// </summary>
    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        this.eventReceiver = eventReceiver;
        eventReceiver.RegisterForEventType(this, SimEventTypes.SKILL_SPLASH);
        eventReceiver.RegisterForEventType(this, SimEventTypes.DESTROY);
        yield return Wait.Frame;
    }

    public override void CleanUp()
    {
        eventReceiver?.UnregisterFromAllEventTypes(this);
        foreach (var proxy in actorPhysObjs.Values)
            proxy.Object.Destroy();
        actorPhysObjs.Clear();
    }

    public void OnSimEvent(SimEvent e)
    {
        if (e is { EventType: SimEventTypes.DESTROY, Agent: { } agent })
            RemoveProxy(agent);
        else if (e is { EventType: SimEventTypes.SKILL_SPLASH, Arg: SimEvent.SkillSplashInfo splash })
            SetOffProps(EngineSimMathUtils.ToVector3SimToWorld(splash.position), splash.range * EngineSimMathUtils.SIM_TO_WORLD);
    }

    public void CreateCombatPhysicsActor(SimAgent agent, Collider? parentCapsule)
    {
        // A second call for the same agent would otherwise overwrite the entry and leave the old
        // capsule in the scene with nothing tracking it.
        RemoveProxy(agent);
        var proxy = new SceneObject("Capsule" + agent.AgentID, Object) { Layer = GameLayers.CharacterPhys };

        // Starting at the hero, it cannot sweep through the triggers between the origin and the room's entrance.
        proxy.Transform.WorldPosition = EngineSimMathUtils.ToVector3SimToWorld(agent.Registers.GetPosition());
        var capsule = proxy.Add<Collider>();
        capsule.Shape = ColliderShape.Capsule;
        capsule.Moving = true;
        // Without a parent capsule the new collider keeps its default size.
        if (parentCapsule != null)
            (capsule.Height, capsule.Radius, capsule.Center) = (parentCapsule.Height, parentCapsule.Radius, parentCapsule.Center);
        actorPhysObjs[agent] = proxy.Transform;
    }

    /// <summary>The agent whose proxy has that transform, or null.</summary>
    public SimAgent? GetAgentFromTransform(Transform transform)
    {
        foreach (var (agent, proxy) in actorPhysObjs)
            if (proxy == transform)
                return agent;
        return null;
    }

    /// <summary>
    /// Replaces the whole list and drops props without a trigger component. The result is a
    /// snapshot, so call it again when the level's props change.
    /// </summary>
    public void UpdatePhysicsProps(IEnumerable<SceneObject> props) =>
        fxProps = [.. props.Select(prop => prop.Get<FXPropAnimationTrigger>()).OfType<FXPropAnimationTrigger>()];

    protected override void OnCreate() => instance = new(this);

    protected override void OnFrame()
    {
        if (CombatActorManager.Instance is not { } manager)
            return;
        // An agent without an actor keeps its capsule where it is. The factor is frame time times
        // 25, so a frame of 0.02 seconds closes half of the remaining gap.
        foreach (var (agent, proxy) in actorPhysObjs)
            if (manager.Actors.TryGetValue(agent, out var actor))
                proxy.WorldPosition = Ease.Lerp(proxy.WorldPosition, actor.Transform.WorldPosition, Clock.Delta * FollowRate);
    }

    private void RemoveProxy(SimAgent agent)
    {
        if (actorPhysObjs.Remove(agent, out var proxy))
            proxy.Object.Destroy();
    }

    private void SetOffProps(Vector3 center, float radius)
    {
        // Props may have been destroyed since the list was built, hence the Live check. Distance
        // is measured to the prop's own position, edge included: at radius 3, a prop exactly 3
        // away is set off.
        foreach (var prop in fxProps)
            if (prop.Live() != null && Vector3.Distance(prop.Transform.WorldPosition, center) <= radius)
                prop.OnTriggerEnter(null!);
    }
}
