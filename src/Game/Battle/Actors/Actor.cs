/*
 * Ties a scene object to its agent in two steps: Init caches the components on the object, and
 * SimInit stores the agent, so Agent is null until then.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>A scene object that shows a simulation agent.</summary>
public class Actor : Component
{
    protected Animator? _animator;
    protected Collider? _collider;

    public SimAgent? Agent { get; protected set; }

    public virtual void Init()
    {
        _animator = Get<Animator>();
        _collider = Get<Collider>();
    }

    public virtual void SimInit(SimAgent agent) => Agent = agent;
}
