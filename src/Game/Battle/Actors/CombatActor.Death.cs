using Brask.Events;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// The visual death. The scene object stays until the simulation destroys the agent.
public partial class CombatActor
{
    private float deathAnimationDuration;

    /// <summary>Is called at the end of the visual death.</summary>
    public Action<CombatActor>? OnDieVisualAction { get; set; }

    /// <summary>Every actor hears every death and acts on its own.</summary>
    public void OnAgentDieVisual(object? args)
    {
        if (!Alive || args is not CombatActor { MercReg: { } dead } || dead.AgentID != Agent?.AgentID)
            return;
        Alive = false;
        if (!(dead.AIType == AITypes.BOSS && CurrentBattle.Room?.RoomData.DontPlayBossDeath == true))
            PlayDeath(dead.AIType);
        _collider?.Enabled = false;
        CurrentBattle.Hud?.ReleaseHealthBar(this);
        CleanupSkillProxy();
        OnDieVisualAction?.Invoke(this);
    }

    /// <summary>Steps the running moves to their end, for an actor that the manager no longer ticks.</summary>
    public IEnumerator<Wait> OnAllMovesComplete(Action? callback)
    {
        while (!Destroyed && (SkillController?.HasMovesRunning() == true || AnimControl?.HasMovesRunning() == true))
        {
            SkillController?.UpdateTicks(Clock.Delta);
            AnimControl?.UpdateTicks(Clock.Delta);
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    private void PlayDeath(AITypes aiType)
    {
        SkillController?.CleanUp();
        SkillController?.Run(new SimEvent(Agent, SimEventTypes.BOSS_DEATH, null));
        bool isFlung = IsDeathBySkill && aiType is not (AITypes.LEADER or AITypes.ALLY or AITypes.BOSS);
        AnimControl?.ClearState();
        AnimControl?.PlayDeath(isFlung ? Rand.Range(1, 3) : 0);
        ActorAudioControl?.Play(CombatActorAudio.AudioId.DEATH);
    }

    private void OnKillingHit(SimEvent.AdjustHealthInfo damage)
    {
        if (!string.IsNullOrEmpty(damage.skillID)
            && CurrentBattle.Gamedata.Skills.FindByPK(damage.skillID) is { Activation: SimSkillData.ActivationTypes.USE })
            IsDeathBySkill = true;
        Broadcast(GameEventsConstants.ON_COMBAT_AGENT_DIE, this);
        AnnounceDeathComplete();
    }

    private void OnForceDeath()
    {
        if (CurrentBattle.FindActor(Agent!.AgentID) is not { } actor)
            return;
        OnAgentDieVisual(actor);
        CurrentBattle.Hud?.HudController?.OnActorDied(this);
        CurrentBattle.Hud?.ReleaseHealthBar(this);
        AnnounceDeathComplete();
    }

    // The manager keeps the timer: this actor may be back in the pool before its death animation is over.
    private void AnnounceDeathComplete()
    {
        var agent = Agent;
        CombatActorManager.Instance?.Later(deathAnimationDuration, () => Broadcast(GameEventsConstants.ON_COMBAT_AGENT_DEATH_COMPLETE, agent));
    }
}
