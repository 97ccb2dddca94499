using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Targets, the basic attack, and the previews that show where a skill will land.
public partial class CombatActor
{
    private const int SkillSoundCount = 3;

    // The same proxies as in SkillProxys, for the walks of every frame.
    private readonly List<CombatHudSkillProxy> allSkillProxies = [];

    private StepHandle? telegraphEnd;

    /// <summary>The placement previews of each used skill by skill id, one for each cast.</summary>
    public Dictionary<string, List<CombatHudSkillProxy>> SkillProxys { get; } = [];

    public int NumSkillProxyActive { get; private set; }
    public bool TelegraphingSkill { get; private set; }
    public int AgentAttackTargetID { get; private set; }
    public int AgentCombatTargetID { get; private set; }

    private float AttackRange => (MercReg?.StatsData.Range ?? 0) * EngineSimMathUtils.SIM_TO_WORLD;

    public void SetTargetMarker()
    {
        if (CurrentBattle.FindActor(AgentAttackTargetID) is { } target)
            TargetMarker?.Transform.WorldPosition = target.TargetBone.Transform.WorldPosition;
        else
            SetDefaultTargetMarkerPos();
    }

    public void SetDefaultTargetMarkerPos()
    {
        if (MercReg != null)
            TargetMarker?.Transform.LocalPosition = new(0, 1, AttackRange);
    }

    public void PlaceAttackTarget() => AttackTarget.Live()?.Transform.WorldPosition = Transform.WorldPosition + Transform.Forward * AttackRange;

    /// <summary>Asks the simulation to start the combo again.</summary>
    public void LoopBasicAttack()
    {
        if (Agent != null)
            CurrentBattle.Send(new SimCommand_LoopBasicAttack(CurrentBattle.Tick, Agent.AgentID));
    }

    [Handler]
    public void attackmove()
    {
        if (IsLeader)
            CurrentBattle.Send(new SimCommand_AttackMove(CurrentBattle.Tick));
    }

    /// <summary>Lets the current step of the combo play out.</summary>
    public void FinishBasicAttack()
    {
        AnimControl?.SetCombo(false);
        // A skill that has begun meanwhile would otherwise show as a run wherever it moves its caster.
        if (!_usingSkill)
            AnimControl?.SetAttacking(false);
    }

    /// <summary>Leaves the combo at once.</summary>
    public void AbortBasicAttack()
    {
        FinishBasicAttack();
        AnimControl?.AbortCombo(true);
        SkillController?.StopComboMoves();
    }

    public void StartHighlight() => FxStateTracker?.Play(ActorFXStateTracker.FXStateType.HIGHLIGHT);

    public void StopHighlight() => FxStateTracker?.Stop(ActorFXStateTracker.FXStateType.HIGHLIGHT);

    public void UpdateSkillProxyVisiblity(bool enabled)
    {
        foreach (var proxy in allSkillProxies)
            proxy.SetVisibility(enabled);
    }

    /// <summary>Ends the previews because the skill is cast, unless its telegraph is still running.</summary>
    public void DeactivateSkillProxy()
    {
        if (TelegraphingSkill || NumSkillProxyActive == 0)
            return;
        NumSkillProxyActive = 0;
        foreach (var proxy in allSkillProxies)
            proxy.Deactivate();
    }

    /// <summary>Whether a skill that the actor announces will hit opponents who stand there.</summary>
    public bool Endangers(Vector3 place, float radius)
    {
        for (int i = 0; NumSkillProxyActive > 0 && i < allSkillProxies.Count; i++)
            if (allSkillProxies[i].Endangers(place, radius))
                return true;
        return false;
    }

    /// <summary>Cancels the previews because the skill was interrupted.</summary>
    public void CleanupSkillProxy()
    {
        NumSkillProxyActive = 0;
        foreach (var proxy in allSkillProxies)
            proxy.CancelPlacement();
    }

    private void PrepareUsedSkills(MercenaryData mercData, string unitId)
    {
        foreach (var (index, id) in CombatSkillController.GetSkillIds(mercData).Index())
        {
            if (CurrentBattle.Gamedata.Skills.FindByPK(id) is not { Activation: SimSkillData.ActivationTypes.USE } skill)
                continue;
            if (!SkillProxys.ContainsKey(id))
            {
                SkillProxys[id] = [.. Enumerable.Range(0, skill.CastCount).Select(_ => new CombatHudSkillProxy(this, skill))];
                allSkillProxies.AddRange(SkillProxys[id]);
            }
            if (index < SkillSoundCount)
                ActorAudioControl?.RegisterSkillAudioAsset(unitId, CombatActorAudio.AudioId.SKILL_1 + index, id);
        }
        CleanupSkillProxy();
    }

    private void OnTelegraphSkill(SimEvent.SkillTelegraphInfo info)
    {
        if (NumSkillProxyActive == 0)
        {
            AnimControl?.SetSkillPreviewState(info.skillIndex);
            TelegraphingSkill = true;
            // An interrupted telegraph would otherwise end this one early.
            telegraphEnd?.Stop();
            telegraphEnd = Later(info.maxTimeMs / 1000f, EndTelegraph);
        }

        if (info.skillId == null || !SkillProxys.TryGetValue(info.skillId, out var proxies) || NumSkillProxyActive >= proxies.Count)
            return;
        var proxy = proxies[NumSkillProxyActive++];
        if (info.maxTimeMs > 0)
        {
            proxy.BeginPlacement();
            proxy.UpdateWorldPlacement(EngineSimMathUtils.ToVector3SimToWorld(info.position), showPreview: true);
        }
        Broadcast(GameEventsConstants.ON_SKILL_TELEGRAPH_STARTED);
    }

    private void EndTelegraph()
    {
        TelegraphingSkill = false;
        DeactivateSkillProxy();
    }
}
