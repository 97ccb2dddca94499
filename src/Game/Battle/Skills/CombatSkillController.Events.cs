/*
 * Routes each simulation event of the unit to the skills and effect controllers registered for its
 * type, using three maps that binding fills and ForgetEvents empties. Run plays the skill first,
 * so that the ids of its moves are in ecsWaitingForHit before StartEC looks there. An effect
 * controller then starts at once, after a delay that UpdateDelayedECs counts down, or when
 * OnFXHitEvent reports a hit.
 */
using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Turning the agent's events into animation states and effects.
public sealed partial class CombatSkillController
{
    private readonly SimEventMap<CombatSkill> skillsByEvent = new();
    private readonly SimEventMap<CombatEC> ecsToStart = new();
    private readonly SimEventMap<CombatEC> ecsToStop = new();

    /// <summary>By move id, the effect controllers that wait for that move's first hit.</summary>
    private readonly Dictionary<string, List<CombatEC>> ecsWaitingForHit = [];

    private readonly List<ECDelayConfig> delayedECs = [];

    public void Run(SimEvent e)
    {
        var info = e.Arg as SimEvent.SkillInfo;
        // A plain integer argument is the index itself; any other argument without skill info, or
        // none, counts as index 0.
        int index = info?.skillIndex ?? (e.Arg is int number ? number : 0);
        var position = info == null ? Vector3.Zero : EngineSimMathUtils.ToVector3SimToWorld(info.targetPos);

        var candidates = skillsByEvent[e.EventType];
        // An index outside the list runs no skill, but the effect controllers below are still
        // checked.
        if (index >= 0 && index < candidates.Count)
            RunSkill(candidates[index], e.EventType, info, position);
        foreach (var ec in ecsToStart[e.EventType])
            if (ec.ListenToAll || ec.Index == index)
                StartEC(ec, e.Arg, position);
        foreach (var ec in ecsToStop[e.EventType])
            if (ec.Index == index)
                ec.Stop();
    }

    /// <summary>Runs the effect controllers that waited for this move's hit, on the move's targets.</summary>
    public void OnFXHitEvent(FXEventPayload hitInfo)
    {
        // Removing the entry makes later hits of the same move find nothing until RunSkill adds
        // its id again.
        if (hitInfo.SourceMove?.Object.Name is not { } moveId || !ecsWaitingForHit.Remove(moveId, out var waiting) || waiting.Count == 0)
            return;
        var targets = skills.SelectMany(skill => skill.GetActiveMoves())
            .Where(move => move.Selected?.MoveName == moveId)
            .SelectMany(move => move.ActiveMove!.targetList)
            .Select(hit => hit.target).OfType<SceneObject>().ToList();
        foreach (var ec in waiting)
            ec.RunSaved(targets);
    }

    private void RunSkill(CombatSkill skill, SimEventTypes eventType, SimEvent.SkillInfo? info, Vector3 position)
    {
        if (skill.IsSkill)
            AimSkill(skill, info, position);
        else
            Actor?.SetTargetMarker();
        // TryAdd keeps the controllers that already wait if the move is run again before its hit.
        foreach (string moveId in skill.Run(eventType, info))
            ecsWaitingForHit.TryAdd(moveId, []);
        LastSkillUsed = skill;
    }

    private void AimSkill(CombatSkill skill, SimEvent.SkillInfo? info, Vector3 position)
    {
        skill.MoveTarget?.SetPosition(position);
        if (info?.targetAgent == null)
            return;
        // SetupPersistentSkill sets the target's Agent, so GetAvailableTarget passes over it until
        // it is released.
        var target = skill.GetAvailableTarget();
        target.SetPosition(position);
        SetupPersistentSkill(target, info);
    }

    private void StartEC(CombatEC ec, object? arg, Vector3 position)
    {
        var info = arg as SimEvent.SkillInfo;
        if (ec.SetSkillTargetPosition && ec.SourceSkill?.GetAvailableTarget() is { } target)
        {
            target.SetPosition(position);
            target.SetSkillInfo(info);
        }

        if (ec.WaitForMoveHit)
        {
            if (info != null)
                ec.SaveInfo(Actor, info);
            // The controller joins the list of every move that still awaits its hit; with no such
            // move it does not run.
            foreach (var waiting in ecsWaitingForHit.Values)
                waiting.Add(ec);
        }
        else if (info is { persistentDelay: >= 1 })
        {
            // Ticks become seconds: 10 ticks of 50 ms give 0.5, and a LeadTime of 0.2 leaves 0.3
            // to wait. With zero or less left, the controller runs at the next UpdateDelayedECs.
            float delay = info.persistentDelay * (CurrentBattle.Sim?.MsPerTick ?? 0) / 1000f;
            delayedECs.Add(new(ec, arg) { WaitDuration = delay - ec.LeadTime });
        }
        else
        {
            ec.Run(Actor, arg, null);
        }
    }

    private void UpdateDelayedECs(float dt)
    {
        // Counts down so that RemoveAt does not make the loop skip an entry.
        for (int i = delayedECs.Count - 1; i >= 0; i--)
        {
            var delayed = delayedECs[i];
            delayed.WaitDuration -= dt;
            if (delayed.WaitDuration > 0)
                continue;
            delayedECs.RemoveAt(i);
            delayed.EC.Run(Actor, delayed.Arg, null);
        }
    }

    private void ForgetEvents()
    {
        skillsByEvent.Clear();
        ecsToStart.Clear();
        ecsToStop.Clear();
        ecsWaitingForHit.Clear();
        delayedECs.Clear();
        pausedMoveTimes.Clear();
        // Needs the Actor under which the targets were registered, because releasing them
        // unregisters from its EventReceiver.
        while (persistentTargets.Count > 0)
            ReleasePersistentTarget(persistentTargets.Count - 1);
    }

    private sealed record ECDelayConfig(CombatEC EC, object? Arg)
    {
        public float WaitDuration { get; set; }
    }
}
