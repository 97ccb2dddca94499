using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Drives the animation controller of a character ("controllers/fighter"), and owns the moves, effect controllers and
/// transform responders that belong to the character rather than to one of its skills.
/// </summary>
public sealed partial class CombatActorAnimator : Component
{
    private readonly SimEventMap<CombatEC> _ecActivationLookup = new();
    private readonly SimEventMap<CombatEC> _ecDeactivationLookup = new();
    private readonly Dictionary<string, int> activeAudioEvents = [];
    private bool hasValidRuntineAnimator;

    /// <summary>When off, the character stays in the scene after its agent is destroyed.</summary>
    public bool DestroyOnDeath = true;

    /// <summary>Gives the unit a boss's intro.</summary>
    public bool ForceLoadIntro;

    /// <summary>Gives the unit a boss's death.</summary>
    public bool ForceLoadOutro;

    /// <summary>Plays the intro animation at every spawn, without stopping the battle.</summary>
    public bool AnimateIntro;

    /// <summary>The boss intro stops the battle and takes the camera.</summary>
    public bool NISIntro = true;

    /// <summary>Off for things, which never blink.</summary>
    public bool HasFace = true;

    public float ReticleOverrideSize;

    /// <summary>Turns toward the target in place of the whole character, like the head of a tower.</summary>
    public Transform? RotatorOverride;

    public Vector3 RotatorEulerOffset;
    public List<CombatEC> EC = [];
    public List<CombatMove> Moves = [];
    public List<CombatTransformResponder> TransformResponders = [];

    /// <summary>Null in menus.</summary>
    public CombatActor? Actor { get; private set; }

    public Animator? Animator { get; private set; }

    /// <summary>One for each state of the controller.</summary>
    public List<CombatAnimatorStateBehaviour> StateBehaviours { get; } = [];

    /// <summary>The character's own clips, by the controller's names for them.</summary>
    public Dictionary<string, Clip> StateClipPairList { get; } = [];

    public void Init(CombatActor actor, SimEventBridge eventReceiver)
    {
        Actor = actor;
        FrontEndInit();
        Animator?.Enabled = true;
        SetIdle(IdleType.Default);
        SetBool(VictoryParameter, false);
        SetAttacking(false);
        SetKnockdown(false);
        _loopBasicAttack = isComboStarting = false;
        ReadClips();
    }

    /// <summary>The set-up for a character in a menu, which has no actor.</summary>
    public void FrontEndInit()
    {
        Animator = Get<Animator>();
        if (Animator?.Controller is not { } controller)
            return;
        hasValidRuntineAnimator = true;
        if (StateBehaviours.Count > 0)
            return;
        StateBehaviours.AddRange(controller.States.Select(state => new CombatAnimatorStateBehaviour(Animator, state)));
        TrackStates();
    }

    public void GameDataInit()
    {
        SetUpMoves();
        SetUpECs();
    }

    public void SetUpMoves()
    {
        foreach (var move in Moves)
            foreach (var behaviour in GetBehaviors(move.AnimState))
                move.Init(null, this, behaviour, Actor, Actor?.EventReceiver, isSkill: true, isDeathSkill: false);
    }

    public void SetUpECs()
    {
        _ecActivationLookup.Clear();
        _ecDeactivationLookup.Clear();
        foreach (var ec in EC)
        {
            ec.Init(Actor, null, Actor?.EventReceiver, allowMultipleECs: true);
            SetupEC(ec);
        }
    }

    public void SetupEC(CombatEC ecset)
    {
        _ecActivationLookup.Add(ecset.ActivationCondition, ecset);
        _ecDeactivationLookup.Add(ecset.DeactivationCondition, ecset);
        FXManager.Instance.PreloadPooledFX(ecset.ECName);
    }

    public void Cleanup()
    {
        SetBool(anim_Dead, false);
        SetStun(false);
        SetKnockdown(false);
        foreach (var ec in EC)
        {
            ec.Stop();
            ec.OnDestroy();
        }
        foreach (var move in Moves)
            move.Unbind();
        StateClipPairList.Clear();
        activeAudioEvents.Clear();
    }

    public bool IsValid() => hasValidRuntineAnimator && Animator is { Object.ActiveInTree: true };

    public void Run(SimEvent e)
    {
        foreach (var ec in _ecActivationLookup[e.EventType])
            ec.Run(Actor, e.Arg, null);
        foreach (var ec in _ecDeactivationLookup[e.EventType])
            ec.Stop();
        foreach (var responder in TransformResponders)
            responder.Run(e);
    }

    public void UpdateTicks(float dt)
    {
        foreach (var ec in EC)
            ec.UpdateTick(dt, standardUpdate: true, alwaysUpdate: true);
        foreach (var move in Moves)
            move.UpdateTick(dt, standardUpdate: true, alwaysUpdate: true);
    }

    public bool HasMovesRunning() => Moves.Exists(static move => move.Playing);

    /// <summary>Plays the character's own move of an animation state. The caller steps and destroys it.</summary>
    public Move? PlayFXByAnimName(string animName)
    {
        var move = Moves.Find(move => move.AnimState == animName);
        move?.LoadDefaultMove();
        return move?.PlayMove(Object);
    }

    public void PlayCustomAudio(string id, AudioEvent ev)
    {
        if (AudioManager.Instance is { } audio)
            activeAudioEvents.TryAdd(id, audio.PlayUI(ev, checkTime: true, usePoolingIfAvailable: true));
    }

    public void StopCustomAudio(string id)
    {
        if (activeAudioEvents.Remove(id, out int playId))
            AudioManager.Instance?.StopFromId(playId);
    }

    public List<CombatAnimatorStateBehaviour> GetBehaviors(string state) => StateBehaviours.FindAll(behaviour => behaviour.State == state);

    public void RegisterBehaviourForEvents(string state, CombatAnimatorStateBehaviour.StateDel d) =>
        GetBehaviors(state).ForEach(behaviour => behaviour.RegisterForEvents(d));

    public void UnregisterBehaviourForEvents(string state, CombatAnimatorStateBehaviour.StateDel d) =>
        GetBehaviors(state).ForEach(behaviour => behaviour.UnRegisterForEvents(d));

    protected override void OnCreate()
    {
        if (HasFace)
            GetOrAdd<ActorExpressionControl>();
        if (RotatorOverride != null)
            RotatorEulerOffset = RotatorOverride.LocalEuler;
    }

    protected override void OnFrame() => SyncAttack();

    protected override void OnDestroy() => Cleanup();
}
