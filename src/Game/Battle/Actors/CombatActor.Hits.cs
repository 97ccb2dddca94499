/*
 * Holds back damage until the blow is seen to land, then shows it on the target. On the attacker,
 * QueueDamage stores what the simulation reports, and animation or effect callbacks reach
 * OnHitMoment; whichever comes second triggers ProcessAnimationHitEvent. That method takes one
 * tick's damage from the queue and calls ProcessHitEvent on each target, which updates the HUD,
 * effects, sounds and death. A hit moment without damage stays counted in numQueuedAnimHitEvents,
 * and CheckForLateHitEvents releases damage whose moment does not come.
 */
using System.Numerics;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Damage is not shown when the simulation computes it. The attacker queues it until its animation or effect reaches the
// hit moment, so that the target reacts in time with the blow. The hit moment can also come first.
public partial class CombatActor
{
    private const int MaxHitDelayMs = 500;
    private const float kMaxAgeForRecentHits = 1;

    /// <summary>
    /// Shares of full health, highest first; WarnOfEscortHealth stops at the first one crossed.
    /// </summary>
    private static readonly (float Health, string TextId)[] escortWarnings =
    [
        (0.5f, "ID_COMBAT_ESCORT_HEALTH_50"),
        (0.25f, "ID_COMBAT_ESCORT_HEALTH_25"),
        (0.1f, "ID_COMBAT_ESCORT_HEALTH_10"),
    ];

    /// <summary>Damage that this actor has dealt and not yet shown, oldest first.</summary>
    private readonly List<SimEvent.AdjustHealthInfo> simHitEventQueue = [];

    /// <summary>
    /// Filled when damage is queued, not when it is shown, and pruned by scene time at each use.
    /// </summary>
    private readonly List<RecentHitInfo> recentHits = [];

    /// <summary>Hit moments that came before their damage.</summary>
    private int numQueuedAnimHitEvents;

    /// <summary>
    /// With the source's id, this marks the blow shown last, so that QueueDamage recognises its
    /// late parts; -1 stands for none.
    /// </summary>
    private int lastProcessedHitTick = -1;
    private int lastProcessedHitID;

    private readonly record struct RecentHitInfo(float hitTime, int comboCount);

    private SceneObject? LastSkillHitEffect => SkillController?.LastSkillUsed?.HitEC;

    /// <param name="ec">The hit effect. The figures' clips are shared and name none, so the skill's own is used.</param>
    [Handler]
    public void OnAnimationHitEvent(SceneObject? ec) => OnHitMoment(ec ?? LastSkillHitEffect);

    /// <summary>
    /// The skill controller handles the payload first; after that the effect counts as a hit moment
    /// like one from an animation.
    /// </summary>
    [Handler]
    public void OnFXHitEvent(FXEventPayload hitInfo)
    {
        SkillController?.OnFXHitEvent(hitInfo);
        OnHitMoment(LastSkillHitEffect);
    }

    /// <summary>
    /// Passes no effect, so the damage shows without one.
    /// </summary>
    [Handler]
    public void OnFXProjectileDestroyed() => OnHitMoment(null);

    /// <summary>
    /// Left-over moments would release the next damage at once, before its own blow lands.
    /// </summary>
    public void ClearQueuedAnimEvents() => numQueuedAnimHitEvents = 0;

    public SimEvent.AdjustHealthInfo? GetPendingDamageEvent() => simHitEventQueue.Count > 0 ? simHitEventQueue[0] : null;

    /// <summary>Shows the oldest damage if its hit moment is overdue.</summary>
    public void CheckForLateHitEvents()
    {
        // The limit is converted to ticks. If 500 ms made 10 ticks, damage of tick 100 would be
        // released from tick 111 on.
        if (GetPendingDamageEvent() is { } oldest && CurrentBattle.Sim is { } sim && sim.TotalTicks - oldest.tick > sim.MsToTicks(MaxHitDelayMs))
            ProcessAnimationHitEvent(null);
    }

    /// <summary>Shows all damage that is still queued.</summary>
    public void CheckForUnusedHitEvents()
    {
        // Each pass removes at least the oldest entry. The check for Agent is needed because
        // without one nothing is removed and the loop would not end.
        while (simHitEventQueue.Count > 0 && Agent != null)
            ProcessAnimationHitEvent(null);
        ClearQueuedAnimEvents();
    }

    public void AddRecentHit(SimEvent.AdjustHealthInfo damageInfo)
    {
        ForgetOldHits();
        recentHits.Add(new((float)Clock.SceneNow, damageInfo.comboCount));
    }

    public bool CheckForRecentHit(int comboCount)
    {
        ForgetOldHits();
        foreach (var hit in recentHits)
            if (hit.comboCount == comboCount)
                return true;
        return false;
    }

    /// <summary>Shows damage or healing on this actor, its target.</summary>
    public void ProcessHitEvent(SimEvent.AdjustHealthInfo damageInfo, SceneObject? ec)
    {
        var hud = CurrentBattle.Hud;
        var source = CurrentBattle.FindActor(damageInfo.sourceAgentID);
        hud?.UpdateHealthBar(this, damageInfo.amount, damageInfo.newHealth, damageInfo.maxHealth);
        if (MercReg?.AIType == AITypes.ESCORT)
            WarnOfEscortHealth(damageInfo);
        if (ec != null)
            PlayHitEffect(ec.Name);

        // A negative amount is damage and a positive one healing; zero causes neither reaction nor
        // message.
        if (damageInfo.amount < 0)
            ReactToDamage(damageInfo, source);
        else if (damageInfo.amount > 0)
            Broadcast(GameEventsConstants.ON_COMBAT_HEAL, CreateHitPayload(damageInfo));

        if (MercReg != null)
        {
            hud?.ShowHealthCallout(damageInfo, MercReg.AIType);
            hud?.UpdateMana(source, damageInfo);
        }
        // Comes last, because the death message makes the actor release its health bar, which the
        // steps above still update.
        if (damageInfo.causedDeath)
            OnKillingHit(damageInfo);
    }

    private void ForgetOldHits() => recentHits.RemoveAll(static hit => Clock.SceneNow - hit.hitTime > kMaxAgeForRecentHits);

    /// <summary>
    /// Returns to the initial state; an entry left behind would be shown at the next hit moment.
    /// </summary>
    private void ForgetHits()
    {
        simHitEventQueue.Clear();
        recentHits.Clear();
        numQueuedAnimHitEvents = 0;
        lastProcessedHitTick = -1;
        lastProcessedHitID = 0;
    }

    private void QueueDamage(SimEvent.AdjustHealthInfo damage)
    {
        // Damage to an actor that cannot be found is dropped, as it would only use up a hit
        // moment.
        if (CurrentBattle.FindActor(damage.targetAgentID) == null)
            return;
        simHitEventQueue.Add(damage);
        AddRecentHit(damage);
        // One blow can hurt several targets. If an early hit moment releases the first target's
        // damage of tick 100, the count falls from 1 to 0, and the second target's damage of tick
        // 100 still shows at once through this check.
        bool isSameBlow = damage.tick == lastProcessedHitTick && damage.sourceAgentID == lastProcessedHitID;
        if (numQueuedAnimHitEvents > 0 || isSameBlow || damage.simHit)
            ProcessAnimationHitEvent(LastSkillHitEffect);
    }

    private void OnHitMoment(SceneObject? ec)
    {
        // Counted before processing: with damage waiting, the count is taken back there; with an
        // empty queue it stays for the damage to come.
        numQueuedAnimHitEvents++;
        ProcessAnimationHitEvent(ec);
    }

    /// <summary>Shows one blow: all queued damage of the oldest tick.</summary>
    private void ProcessAnimationHitEvent(SceneObject? ec)
    {
        if (GetPendingDamageEvent() is not { } oldest || Agent == null)
            return;
        (lastProcessedHitTick, lastProcessedHitID) = (oldest.tick, oldest.sourceAgentID);
        bool wasCritical = false;
        // Runs backward so that removing an entry does not shift those still to be visited.
        for (int i = simHitEventQueue.Count - 1; i >= 0; i--)
        {
            // Showing a kill can flush this very queue.
            if (i >= simHitEventQueue.Count || simHitEventQueue[i].tick != oldest.tick)
                continue;
            var damage = simHitEventQueue[i];
            // Removed before it is shown, so that a flush set off by a kill cannot show it a
            // second time.
            simHitEventQueue.RemoveAt(i);
            wasCritical |= damage.critical;
            CurrentBattle.FindActor(damage.targetAgentID)?.ProcessHitEvent(damage, ec);
            if (damage is { amount: < 0, skillID: { } skillId })
                SkillController?.OnHitShown(skillId);
        }
        // A blow uses up one moment however many targets it had. Late or flushed damage may have
        // none to use.
        if (numQueuedAnimHitEvents > 0)
            numQueuedAnimHitEvents--;
        Vibrate(wasCritical);
    }

    private void Vibrate(bool heavy)
    {
        // Only the blows of a leader who is played by hand are felt, once for each blow.
        if (MercReg?.AIType != AITypes.LEADER || CurrentBattle.Sim is not { IsAutoMove: false }
            || ServiceLocator.Get<HapticsController>() is not { } haptics)
            return;
        if (heavy)
            haptics.VibrateHeavy();
        else
            haptics.VibrateLight();
    }

    private static void WarnOfEscortHealth(SimEvent.AdjustHealthInfo damage)
    {
        // The amount is negative for damage, so subtracting it gives the health before. At 1000
        // maximum, a hit of -200 that leaves 400 goes from 0.6 to 0.4 and crosses 0.5. Healing
        // crosses no threshold downward and so does not warn.
        float after = (float)damage.newHealth / damage.maxHealth;
        float before = (float)(damage.newHealth - damage.amount) / damage.maxHealth;
        foreach (var (health, textId) in escortWarnings)
        {
            if (after >= health || before < health)
                continue;
            CurrentBattle.Hud?.SetMissionInfoCallout(textId);
            return;
        }
    }

    private void PlayHitEffect(string id)
    {
        // Only the name of the given effect is used; the effect is loaded by it for this actor,
        // and nothing plays if that fails.
        if (FXManager.Instance.LoadFX(id, Object, AssetManager.AssetStorage.TEMPORARY, useFXCache: true) is not { } fx)
            return;
        fx.loop = false;
        fx.useStandardUpdate = true;
        fx.Play(null);
    }

    /// <summary>
    /// The cry comes from this actor, the impact sound from the attacker. The combo step is added
    /// to MELEE_HIT_1, so step 0 plays that one and step 1 the next.
    /// </summary>
    private void ReactToDamage(SimEvent.AdjustHealthInfo damage, CombatActor? source)
    {
        Broadcast(GameEventsConstants.ON_COMBAT_HIT, CreateHitPayload(damage));
        ActorAudioControl?.Play(CombatActorAudio.AudioId.GETHIT);
        // Not a wound that burns on while its source strikes at somebody else.
        if (damage.activationType == SimSkillData.ActivationTypes.ATTACK && source?.AnimControl?.ActiveComboStep is { } step)
            source.ActorAudioControl?.Play(CombatActorAudio.AudioId.MELEE_HIT_1 + step);
        Hit(-Vector3.UnitZ);
    }

    /// <summary>
    /// The source is null when there is no simulation.
    /// </summary>
    private CombatHitPayload CreateHitPayload(SimEvent.AdjustHealthInfo damage) =>
        new(Agent!, CurrentBattle.Sim?.GetAgentFromID(damage.sourceAgentID), damage.skillID, damage.propEffectID);
}
