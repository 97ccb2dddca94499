/*
 * Drives one hero's animations in a menu and ties effects, sound and callbacks to the animator's
 * states. Init wires everything: it registers a handler per state and fills a lookup from state
 * name to move. PlayAnimation only sets a trigger; the effects start later, when the animator
 * reports ENTER for a state and the handler in OnState plays the matching move. EXIT, a newer
 * animation or the timeout then ends it through Complete, which runs the waiting callback. OnFrame
 * advances the playing moves, the combo and both timers, so nothing expires without it.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Brings a hero to life in a menu: intro, victory and skills with their effects, and the combo when it is tapped.</summary>
public sealed partial class ActorFrontEndController : Component
{
    private const float DURATION_MIN = 5;
    private const float DURATION_MAX = 8;
    private const float CallbackTimeOutSeconds = 3;
    private const float MoveLingerSeconds = 2;
    private const string IntroTrigger = "intro_frontend";

    /// <summary>
    /// Index 0 is the intro and the skill slots follow. _cycleSkillIndex starts at 1, so the cycle
    /// opens with the first skill and reaches the intro only when it wraps.
    /// </summary>
    private static readonly string[] idleCycle = [IntroTrigger, .. CombatActorAnimator.SkillSlotStates];

    /// <summary>
    /// Keyed by animator state name, with the slot number appended for skills. PlayFXByAnimName
    /// reads it when the animator has no effect of its own for that state.
    /// </summary>
    private readonly Dictionary<string, CombatMove> _frontEndAnimStateLookup = [];
    private readonly List<Move> activeMoves = [];
    /// <summary>
    /// Keeps the exact delegates that were registered, because Release needs the same instances to
    /// unregister them.
    /// </summary>
    private readonly List<(string State, CombatAnimatorStateBehaviour.StateDel Handler)> stateHandlers = [];
    private Action? OnAnimComplete;
    private float _callbackTimeOut;
    private int _cycleSkillIndex = 1;
    /// <summary>Until the next animation of the idle cycle. Only that cycle sets it, and nothing starts the cycle yet.</summary>
    private float _timer;
    private bool ready;
    /// <summary>
    /// True between ENTER and EXIT of the victory, intro and skill slot states. Combo states leave
    /// it alone, which is why Ready also checks _basicAttackIndex.
    /// </summary>
    private bool inAnim;

    public CombatActorAnimator? ActorAnimator { get; private set; }
    public CombatSkillController? SkillController { get; private set; }
    public CharacterAudioWidget? AudioWidget { get; private set; }
    public MercenaryData? Data { get; private set; }
    public SimSkillData? BasicAttackData { get; private set; }

    public bool Ready => ready && !inAnim && _basicAttackIndex < 0;

    /// <summary>
    /// Can be called again on the same controller. The earlier handlers must go before
    /// ActorAnimator is replaced, since Release unregisters them from whichever animator the
    /// property holds at that moment.
    /// </summary>
    public void Init(CombatActorAnimator actorAnimator, MercenaryData data)
    {
        RetireEarlierControllers();
        (ActorAnimator, Data) = (actorAnimator, data);
        actorAnimator.FrontEndInit();
        // A hero with no basic skill, whether the list is null or empty, gets null here and
        // SetCombo is skipped.
        BasicAttackData = data.BasicSkillIDs is [var id, ..] ? CurrentBattle.Gamedata.Skills.FindByPK(id) : null;
        if (BasicAttackData != null)
            actorAnimator.SetCombo(BasicAttackData);
        AudioWidget = GetOrAdd<CharacterAudioWidget>();
        AudioWidget.Setup(data.Group);
        SkillController = GetOrAdd<CombatSkillController>();
        SarvikCharacterUtility.SetAffinity(Object, data.Affinity);
        ListenToStates();
        CollectMoves(SkillController.FrontEndInit(data), data);
    }

    public void ToggleReady(bool toggle) => ready = toggle;

    public void PlayIntroFrontEnd(Action? callback) => PlayAnimation(IntroTrigger, callback);

    public void PlayVictory(Action? callback) => PlayAnimation("victory", callback);

    public void PlaySkill1(Action? callback) => PlayAnimation(CombatActorAnimator.SkillSlotStates[0], callback);

    public void PlaySkill2(Action? callback) => PlayAnimation(CombatActorAnimator.SkillSlotStates[1], callback);

    public void PlaySkill3(Action? callback) => PlayAnimation(CombatActorAnimator.SkillSlotStates[2], callback);

    /// <param name="callback">Runs once: when the animation is left or replaced, or after three seconds.</param>
    public void PlayAnimation(string animTrigger, Action? callback)
    {
        // The replaced animation's callback runs before the new trigger is set, so a caller
        // waiting on it is not left hanging.
        Complete();
        ActorAnimator?.SetTrigger(animTrigger, true);
        (OnAnimComplete, _callbackTimeOut) = (callback, CallbackTimeOutSeconds);
    }

    /// <summary>
    /// The move is returned but not added to activeMoves. OnState does that for its own calls, and
    /// only listed moves are updated and removed here.
    /// </summary>
    public Move? PlayFXByAnimName(string animName) =>
        ActorAnimator?.PlayFXByAnimName(animName) ?? _frontEndAnimStateLookup.GetValueOrDefault(animName)?.PlayMove(Object);

    public void CleanUpAllMoves()
    {
        for (int i = activeMoves.Count - 1; i >= 0; i--)
            RemoveMove(i);
    }

    protected override void OnFrame()
    {
        float dt = Clock.Delta;
        UpdateMoves(dt);
        UpdateBasicAttack(dt);
        // The countdown pauses while the hero is not Ready. Once it has dropped to zero or below
        // it stays idle until the callback in PlayNextInCycle sets it again.
        if (Ready && _timer > 0 && (_timer -= dt) <= 0)
            PlayNextInCycle();
        // Covers an animation whose EXIT never arrives. With 0.01 seconds left and a frame of
        // 0.02, the value becomes -0.01 and Complete runs, which resets it to 0 so that it fires
        // once.
        if (_callbackTimeOut > 0 && (_callbackTimeOut -= dt) <= 0)
            Complete();
    }

    protected override void OnDestroy() => Release();

    // A screen adds a new controller when it returns; two would play every move and sound twice.
    private void RetireEarlierControllers()
    {
        var controllers = new List<ActorFrontEndController>();
        GetAll(controllers);
        foreach (var controller in controllers)
        {
            // The list includes this controller, which is released but kept. Releasing the others
            // here removes their handlers before Init registers new ones, whenever their OnDestroy
            // runs.
            controller.Release();
            if (controller != this)
                controller.Destroy();
        }
    }

    /// <summary>
    /// Harmless to repeat: the lists are empty after the first call, so a retired controller can
    /// pass through here again from OnDestroy.
    /// </summary>
    private void Release()
    {
        foreach (var (state, handler) in stateHandlers)
            ActorAnimator?.UnregisterBehaviourForEvents(state, handler);
        stateHandlers.Clear();
        _frontEndAnimStateLookup.Clear();
        CleanUpAllMoves();
    }

    private void CollectMoves(List<CombatSkill> skills, MercenaryData data)
    {
        // Counts usable skill moves across all skills, not per skill. Two skills with one move
        // each and the same AnimState "s" give the keys "s0" and "s1".
        int slot = 0;
        foreach (var skill in skills)
        {
            foreach (var move in skill.MoveSet)
            {
                move.LoadToSelected(data);
                // Skipped before the slot number is taken, so a move with nothing selected leaves
                // no gap in the numbering.
                if (move.Selected == null)
                    continue;
                string state = skill.IsSkill ? move.AnimState + slot++ : move.AnimState;
                // The first move for a state wins. A later one with the same key neither replaces
                // it nor changes the animator's clip.
                if (_frontEndAnimStateLookup.TryAdd(state, move) && skill.IsSkill)
                    ActorAnimator!.ReplaceClip(move.Selected.MovePrefab?.targetAnim, state);
            }
        }
    }

    private void ListenToStates()
    {
        foreach (string state in (string[])["an_chr_victory", "an_chr_intro_frontend"])
            OnState(state, () => BeginAnimation(withSound: true), EndAnimation);
        foreach (string state in CombatActorAnimator.SkillSlotStates)
            OnState(state, () => BeginAnimation(withSound: false), EndAnimation);
        // Combo states have no exit action, so leaving one does not complete a pending callback.
        // The index tells OnComboStep which step was entered.
        foreach (var (step, state) in CombatActorAnimator.ComboStates.Index())
            OnState(state, () => OnComboStep(step), onExit: null);
    }

    /// <summary>Plays the state's move whenever it is entered.</summary>
    private void OnState(string state, Action onEnter, Action? onExit)
    {
        void Handler(CombatAnimatorStateBehaviour.StateEvent e)
        {
            if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.EXIT)
                onExit?.Invoke();
            if (e.EventType != CombatAnimatorStateBehaviour.StateEventTypes.ENTER)
                return;
            // Looked up on entry rather than at registration, which lets ListenToStates run before
            // CollectMoves has filled the lookup.
            if (PlayFXByAnimName(state) is { } move)
                activeMoves.Add(move);
            onEnter();
        }

        stateHandlers.Add((state, Handler));
        ActorAnimator!.RegisterBehaviourForEvents(state, Handler);
    }

    private void BeginAnimation(bool withSound)
    {
        if (withSound)
            AudioWidget?.PlayIntro();
        inAnim = true;
    }

    private void EndAnimation()
    {
        // Cleared before the callback runs, so that code in the callback no longer sees this
        // animation as playing.
        inAnim = false;
        Complete();
    }

    private void Complete()
    {
        // The fields are emptied before the call. A callback that starts another animation stores
        // its own callback and timeout, and clearing afterwards would wipe them.
        var callback = OnAnimComplete;
        (OnAnimComplete, _callbackTimeOut) = (null, 0);
        callback?.Invoke();
    }

    private void PlayNextInCycle()
    {
        // The pause of five to eight seconds starts when the animation completes, not when it
        // begins.
        PlayAnimation(idleCycle[_cycleSkillIndex], () => _timer = Rand.Range(DURATION_MIN, DURATION_MAX));
        _cycleSkillIndex = (_cycleSkillIndex + 1) % idleCycle.Length;
    }

    private void UpdateMoves(float dt)
    {
        // Runs backwards because RemoveMove shifts the later entries down. A move with
        // fxPlayDuration 1.5 is removed once its time reaches 3.5 seconds.
        for (int i = activeMoves.Count - 1; i >= 0; i--)
        {
            var move = activeMoves[i].Live();
            move?.UpdateState(dt);
            if (move == null || move.CurrentTime >= move.fxPlayDuration + MoveLingerSeconds)
                RemoveMove(i);
        }
    }

    private void RemoveMove(int index)
    {
        // A move whose object is already gone has nothing to stop, but its entry must still leave
        // the list.
        if (activeMoves[index].Live() is { } move)
        {
            move.Stop();
            move.Object.Destroy();
        }
        activeMoves.RemoveAt(index);
    }
}
