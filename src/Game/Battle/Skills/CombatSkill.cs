using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The look of one skill or basic attack: the root component of a template in "Skills_Bundle/".</summary>
public sealed class CombatSkill : Component, IRenderable
{
    private CombatActor? actor;

    /// <summary>The events that run the skill.</summary>
    public CombatConditionSet ActivationConditionSet = new();

    /// <summary>One move for each animation state that the skill drives.</summary>
    public List<CombatMove> MoveSet = [];

    public List<CombatEC> ECSet = [];

    /// <summary>The effect played on whoever is hit while this is the last skill used.</summary>
    public SceneObject? HitEC;

    /// <summary>True for a used skill; false for a basic attack, an intro or a death.</summary>
    public bool IsSkill = true;

    public bool AllowRigOverrides;
    public bool AllowWeaponOverrides;
    public bool AllowMultipleECs;

    public bool IsDeathSkill { get; private set; }

    /// <summary>The skill plays the animation slot <see cref="AnimIndexOverride"/>, not the one in the event.</summary>
    public bool UseAnimIndexOverrive { get; set; }

    public int AnimIndexOverride { get; set; }
    public List<CombatSkillTarget> SkillTargets { get; } = [];

    /// <summary>Stands where the skill was last aimed.</summary>
    public CombatSkillTarget? MoveTarget { get; private set; }

    public string DisplayName => Object.Name;
    public bool Collapsed { get; set; }

    /// <param name="suffix">Completes the state names of the moves: the animation slot of a used skill, else empty.</param>
    public void Init(CombatActor actor, SimEventBridge? eventReceiver, string suffix, bool isDeathSkill)
    {
        this.actor = actor;
        IsDeathSkill = isDeathSkill;
        if (actor.AnimControl is { } animator)
            foreach (var move in MoveSet.Where(move => !move.FrontEndOnly))
                foreach (var behaviour in animator.GetBehaviors(move.AnimState + suffix))
                    move.Init(this, animator, behaviour, actor, eventReceiver, IsSkill, isDeathSkill);
        foreach (var ec in ECSet)
            ec.Init(actor, this, eventReceiver, AllowMultipleECs);
    }

    /// <summary>Ends the registrations that <see cref="Init"/> made.</summary>
    public void Unbind()
    {
        foreach (var move in MoveSet)
            move.Unbind();
        foreach (var ec in ECSet)
            ec.OnDestroy();
        foreach (var target in SkillTargets)
            target.Reset();
    }

    public void CreateSkillTargets(int count)
    {
        MoveTarget.Live()?.Object.Destroy();
        MoveTarget = CreateTarget(Object.Name + ".moveTarget:");
        while (SkillTargets.Count < count)
            SkillTargets.Add(CreateSkillTarget());
    }

    public CombatSkillTarget CreateSkillTarget() => CreateTarget($"{Object.Name}.target:{SkillTargets.Count}");

    /// <summary>The target that belongs to a use of the skill, else the move target.</summary>
    public CombatSkillTarget? GetSkillTarget(SimEvent.SkillInfo info) =>
        SkillTargets.Find(target => target.Info == info || (info.targetAgent != null && target.Agent?.AgentID == info.targetAgent.AgentID))
        ?? MoveTarget;

    public CombatSkillTarget GetAvailableTarget()
    {
        if (SkillTargets.Find(static target => target.IsAvailable) is { } available)
            return available;
        SkillTargets.Add(CreateSkillTarget());
        return SkillTargets[^1];
    }

    /// <summary>Plays the skill's animation states, which start the moves when they are entered.</summary>
    /// <returns>The ids of those moves.</returns>
    public List<string> Run(SimEventTypes e, SimEvent.SkillInfo? arg)
    {
        var moveIds = new List<string>();
        for (int i = 0; i < MoveSet.Count; i++)
        {
            var move = MoveSet[i];
            move.PopulateSkillEffectData(arg);
            if (actor?.AnimControl is not { } animator || (arg is { comboCount: >= 0 } && arg.comboCount != i))
                continue;

            // The later casts of a skill with several casts do not restart the animation.
            if (arg is null or { skillCount: 0 })
                animator.PlayState(IsSkill ? move.AnimState + (UseAnimIndexOverrive ? AnimIndexOverride : arg?.skillIndex) : move.AnimState);
            if (move.Selected is { HasMove: true } selected)
                moveIds.Add(selected.MoveName);
        }
        return moveIds;
    }

    public void UpdateTick(float dt, bool standardUpdate, bool alwaysUpdate)
    {
        foreach (var move in MoveSet)
            move.UpdateTick(dt, standardUpdate, alwaysUpdate);
        foreach (var ec in ECSet)
            ec.UpdateTick(dt, standardUpdate, alwaysUpdate);
    }

    public void PreloadEffects()
    {
        foreach (var ec in ECSet)
            FXManager.Instance.PreloadPooledFX(ec.ECName);
        if (HitEC != null)
            FXManager.Instance.PreloadPooledFX(HitEC.Name);
    }

    public void StopComboMoves()
    {
        foreach (var move in MoveSet)
            if (move.IsCombo)
                move.Stop();
    }

    /// <param name="comboStep">The last blow of a combo may still play when the next one begins.</param>
    public void OnHitShown(int? comboStep)
    {
        foreach (var move in MoveSet)
            if (!move.IsCombo || (comboStep is { } step && move.AnimState == CombatActorAnimator.ComboStates[step]))
                move.OnHitShown();
    }

    public void CleanupComboMoves()
    {
        foreach (var move in MoveSet)
            if (move is { IsCombo: true, Playing: true })
                move.CleanUp();
    }

    /// <summary>Gives a new skill the usual condition and moves.</summary>
    public void SetDefault()
    {
        ActivationConditionSet = new() { Conditions = [new() { EventType = IsSkill ? SimEventTypes.USE_SKILL : SimEventTypes.ATTACK }] };
        string[] states = IsSkill ? [CombatActorAnimator.SkillState] : CombatActorAnimator.ComboStates;
        MoveSet = [.. states.Select(CombatMove.Parse)];
    }

    public List<CombatMove> GetActiveMoves() => MoveSet.FindAll(static move => move.Playing);

    /// <summary>The template of the first move that is selected; its clip is the skill's animation.</summary>
    public Move? GetMove() => MoveSet.Select(move => move.Selected?.LoadMove()).FirstOrDefault(move => move != null);

    public void SetBossDeathCallback(Action<CombatActor, CombatMove>? callback) => MoveSet.ForEach(move => move.SetBossDeathCallback(callback));

    public void CleanUp()
    {
        foreach (var move in MoveSet)
            move.CleanUp();
        foreach (var ec in ECSet)
            ec.CleanUp();
    }

    public bool Render() => true;

    protected override void OnDestroy()
    {
        ECSet.ForEach(ec => ec.Stop());
        Unbind();
        foreach (var target in SkillTargets)
            target.Object.Destroy();
        MoveTarget?.Object.Destroy();
    }

    private CombatSkillTarget CreateTarget(string name)
    {
        var target = new SceneObject(name).Add<CombatSkillTarget>();
        target.Init(this);
        return target;
    }
}
