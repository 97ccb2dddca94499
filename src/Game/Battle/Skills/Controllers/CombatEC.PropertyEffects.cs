/*
 * Reacts to three simulation events: an applied property effect starts a visual effect on its
 * target, an expired one ends it if it is persistent, and a target update feeds the hit collector
 * of the matching skill. Started effects join _currentFx, which UpdateTick steps and Stop or
 * CleanUp ends. Apply and expire both build the key from the target through GetKey, so expiry
 * finds what apply started on an actor.
 */
using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Showing status and area effects wherever the simulation applies them.
public sealed partial record CombatEC
{
    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType, e.Arg)
        {
            case (SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, SimEvent.PropertyEffectInfo info) when Shows(info):
                OnApply(info);
                break;
            // An effect that is not persistent does not loop and runs out by itself, so expiry
            // matters only for persistent ones.
            case (SimEventTypes.SOURCE_PROPERTY_EFFECT_EXPIRE, SimEvent.PropertyEffectInfo info) when Persistent && Shows(info):
                if (CurrentBattle.FindActor(info.targetAgentId) is { } target)
                    ClearInCurrentFx(GetKey(target.Object));
                break;
            case (SimEventTypes.PROPERTY_EFFECT_TARGETS_UPDATED, SimConfig_PropertyEffect order) when HasActiveFx():
                OnTargetsUpdated(order);
                break;
        }
    }

    public FX? RunPropertyEffect(SceneObject target)
    {
        var fx = FXManager.Instance.LoadFX(ECName, target, AssetManager.AssetStorage.TEMPORARY, useFXCache: false);
        if (fx != null)
            Play(fx, target);
        return fx;
    }

    private bool Shows(SimEvent.PropertyEffectInfo info) => PlayECOnPropertyEffect && (TargetProperty == "" || TargetProperty == info.propertyId);

    private static SceneObject CreateProxy(SimEvent.PropertyEffectInfo info)
    {
        var proxy = new SceneObject(info.propertyId ?? "");
        proxy.Transform.WorldPosition = new Vector3(info.position.X.IntValue, 0, info.position.Y.IntValue) * EngineSimMathUtils.SIM_TO_WORLD;
        return proxy;
    }

    private void OnApply(SimEvent.PropertyEffectInfo info)
    {
        var target = CurrentBattle.FindActor(info.targetAgentId)?.Object;
        // When no actor has the target id, a proxy at the simulated position carries the effect.
        // CombatECInfo takes the proxy over, or it is destroyed below if nothing plays.
        var proxy = target == null ? CreateProxy(info) : null;
        target ??= proxy!;

        // A pooled effect on the same target is the same object, so the old one must end before the new one loads.
        string key = GetKey(target);
        ClearInCurrentFx(key);

        // Every unit with this skill hears the event; the first one shows it.
        if (!FXManager.Instance.activeFX.ContainsKey(key) && RunPropertyEffect(target) is { } fx)
            _currentFx.Add(new(key, fx, GetNextAvailableIndex(), proxy));
        else
            proxy?.Destroy();
    }

    private void OnTargetsUpdated(SimConfig_PropertyEffect order)
    {
        // Only orders from this controller's own source unit pass; without an agent the comparison
        // is with null and does not match.
        if (order.Source is not { } source || source.AgentID != sourceActor?.Agent?.AgentID
            || hitTargetsListenerMap.GetValueOrDefault(order.SkillID).Live() is not { } listener)
            return;
        foreach (int id in order.SecondaryTargetIDs.Prepend(order.TargetConfig.AgentID))
            if (CurrentBattle.FindActor(id) is { } target)
                listener.AddTarget(target.Object);
    }
}
