using System.Runtime.CompilerServices;
using Brask.Client.Gamedata;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Ties an animation state to a <see cref="Move"/>: entering the state starts the move that was chosen for the unit.
/// It is a record so that every copy of a template gets its own; it compares by identity.
/// </summary>
public sealed partial record CombatMove : ISimEventListener, IRenderable
{
    private readonly List<CombatAnimatorStateBehaviour> behaviours = [];
    private CombatActorAnimator? animator;
    private CombatActor? actor;
    private CombatSkill? sourceSkill;
    private SimEventBridge? eventReceiver;
    private Action<CombatActor, CombatMove>? bossDeathCallback;
    private Action<Move>? movePlayedCallback;
    private bool isSkill;
    private bool isDeathSkill;

    /// <summary>Entries of the animation state that have not been left yet.</summary>
    private int enterCount;

    /// <summary>The move plays only in menus.</summary>
    public bool FrontEndOnly;

    /// <summary>Leaving the animation state removes the move.</summary>
    public bool StopOnExit;

    public bool DontPlayImpactAtProxy;

    /// <summary>An index into <see cref="CombatActorAnimator.ANIM_IDS"/>.</summary>
    public int AnimIDIndex;

    public List<CombatOverrideMove> Overrides = [];

    /// <summary>A custom sound of the unit that stops when the move starts or is cleaned up.</summary>
    public string StopAudioId = "";

    /// <summary>The id under which <see cref="AudioToTrigger"/> plays, for a later move to stop it.</summary>
    public string PlayAudioId = "";

    public AudioEvent? AudioToTrigger;

    public string AnimState => CombatActorAnimator.ANIM_IDS[AnimIDIndex];

    public bool IsCombo => CombatActorAnimator.ComboStates.Contains(AnimState);

    /// <summary>The override that was chosen for the unit.</summary>
    public CombatOverrideMove? Selected { get; private set; }

    public Move? ActiveMove { get => field.Live(); private set; }

    public bool Playing => ActiveMove != null;

    public string DisplayName => FrontEndOnly ? AnimState + " FRONT END" : AnimState;
    public bool Collapsed { get; set; }

    /// <summary>Reads the short form used in templates: "an_chr_skill=mov_ember_slash", or just the state.</summary>
    public static CombatMove Parse(string text)
    {
        string[] parts = text.Split('=', 2);
        int index = Array.IndexOf(CombatActorAnimator.ANIM_IDS, parts[0]);
        return index >= 0
            ? new() { AnimIDIndex = index, Overrides = [.. parts.Skip(1).Select(CombatOverrideMove.Parse)] }
            : throw new FormatException($"A move cannot belong to the state '{parts[0]}'; it can to {string.Join(", ", CombatActorAnimator.ANIM_IDS)}");
    }

    /// <summary>Is called once for each behaviour of the state.</summary>
    public void Init(
        CombatSkill? sourceSkill, CombatActorAnimator actorAnimator, CombatAnimatorStateBehaviour? b, CombatActor? actor,
        SimEventBridge? eventReceiver, bool isSkill, bool isDeathSkill)
    {
        if (actor == null)
            return;
        this.sourceSkill = sourceSkill;
        animator = actorAnimator;
        this.actor = actor;
        this.isSkill = isSkill;
        this.isDeathSkill = isDeathSkill;
        if (b != null && !behaviours.Contains(b))
        {
            b.RegisterForEvents(OnStateAnimEvent);
            behaviours.Add(b);
        }
        if (actor.MercenaryData != null)
            LoadToSelected(actor.MercenaryData);
        if (this.eventReceiver == eventReceiver)
            return;
        this.eventReceiver?.UnregisterFromAllEventTypes(this);
        this.eventReceiver = eventReceiver;
        eventReceiver?.RegisterForEventType(this, SimEventTypes.PROPERTY_EFFECT_TARGETS_UPDATED);
    }

    /// <summary>Removes the playing move and ends the registrations that <see cref="Init"/> made.</summary>
    public void Unbind()
    {
        DestroyMove();
        foreach (var behaviour in behaviours)
            behaviour.UnRegisterForEvents(OnStateAnimEvent);
        behaviours.Clear();
        eventReceiver?.UnregisterFromAllEventTypes(this);
        (eventReceiver, enterCount) = (null, 0);
    }

    /// <summary>The first override made for this kind of unit, else the last default.</summary>
    public CombatOverrideMove? GetMoveToLoad(MercenaryData data) =>
        Overrides.Find(choice => !choice.Default && choice.CheckOverrideParameters(data)) ?? Overrides.FindLast(choice => choice.Default);

    public List<CombatOverrideMove> GetOverridesForMercenary(MercenaryData data) => Overrides.FindAll(choice => choice.CheckOverrideParameters(data));

    public void LoadToSelected(MercenaryData data) => Select(GetMoveToLoad(data));

    public void LoadDefaultMove() => Select(Overrides.FindLast(choice => choice.Default));

    public void RegisterForMovePlayedEvent(Action<Move> callback) => movePlayedCallback = movePlayedCallback - callback + callback;

    public void SetBossDeathCallback(Action<CombatActor, CombatMove>? callback) => bossDeathCallback = callback;

    public void OnStateAnimEvent(CombatAnimatorStateBehaviour.StateEvent e)
    {
        if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.ENTER)
        {
            enterCount++;
            PlayAnim(0);
        }
        else if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.EXIT && enterCount > 0 && --enterCount == 0 && StopOnExit)
        {
            CleanUp();
        }
    }

    /// <summary>Starts the move in battle, at a time in seconds.</summary>
    public void PlayAnim(float currentTime)
    {
        if (animator == null || actor == null)
            return;
        if (AudioToTrigger != null)
            animator.PlayCustomAudio(PlayAudioId, AudioToTrigger);
        StopCustomAudio();
        if (Selected is not { HasMove: true })
            return;

        DestroyMove();
        ActiveMove = LoadSelectedMove(animator.Object);
        if (ActiveMove is not { } move)
            return;
        move.FXPropCreatedCallback = PropCreated;
        move.useStandardUpdate = CurrentBattle.IsOver;
        if (!Aim(move, actor))
            return;
        PrepareTracks();

        move.Play(animator.Object);
        bossDeathCallback?.Invoke(actor, this);
        movePlayedCallback?.Invoke(move);
        move.CurrentTime = currentTime;
        actor.ClearQueuedAnimEvents();
    }

    /// <summary>Starts the move without targets or cinematic. The caller steps and destroys it.</summary>
    public Move? PlayMove(SceneObject obj)
    {
        if (LoadSelectedMove(obj) is not { } move)
            return null;
        move.Play(null);
        move.useStandardUpdate = move.skipTimeline = move.useFEBase = true;
        move.CurrentTime = 0;
        return move;
    }

    public void UpdateTick(float dt, bool standardUpdate, bool alwaysUpdate)
    {
        if (ActiveMove is not { } move || (!alwaysUpdate && move.useStandardUpdate != standardUpdate))
            return;
        if (IsCombo && animator?.IsIn(AnimState) == false)
            DropRest(move);
        move.UpdateState(dt);
    }

    /// <summary>Jumps to the end of the move, which stays until its particles and projectiles are gone.</summary>
    public void Stop()
    {
        if (ActiveMove is not { } move)
            return;

        DropRest(move);    // The jump would run it.
        move.CurrentTime = move.fxPlayDuration;
        move.UpdateState(move.fxPlayDuration);
        move.Stop();
    }

    public void CleanUp()
    {
        foreach (var choice in Overrides)
            choice.Unload();
        if (!Playing)
            return;
        Stop();
        StopCustomAudio();
        DestroyMove();
    }

    public void PropCreated(SceneObject prop)
    {
        if (animator?.Actor?.Agent != null)
            CombatActor.InitializeActorRenderer(prop);
    }

    public bool Equals(CombatMove? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => DisplayName;

    private void Select(CombatOverrideMove? choice)
    {
        Selected = choice;
        choice?.LoadMove();
    }

    private Move? LoadSelectedMove(SceneObject target) =>
        Selected is { HasMove: true } ? FXManager.Instance.LoadMove(Selected.MoveName, target, AssetManager.AssetStorage.TEMPORARY) : null;

    private void StopCustomAudio()
    {
        if (StopAudioId != "")
            animator?.StopCustomAudio(StopAudioId);
    }

    private void DestroyMove()
    {
        ActiveMove?.Object.Destroy();
        ActiveMove = null;
    }
}
