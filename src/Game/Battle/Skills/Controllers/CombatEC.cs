using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// An effect controller: says when and where an effect plays, and steps and stops the effects it started.
/// It is a record so that every copy of a template gets its own; it compares by identity.
/// </summary>
public sealed partial record CombatEC : ISimEventListener, IRenderable
{
    /// <summary>The running effects, oldest first.</summary>
    private readonly List<CombatECInfo> _currentFx = [];

    private readonly List<SimEvent.SkillInfo> SavedInfoQueue = [];

    /// <summary>By skill id, the collector of the targets that the last effect of that skill hits.</summary>
    private readonly Dictionary<string, FXHitTargetsListener> hitTargetsListenerMap = [];

    private CombatActor? actor;
    private CombatActor? sourceActor;
    private SimEventBridge? eventReceiver;
    private bool allowMultipleECs;
    private float repeatTimer;

    public CombatConditionSet ActivationCondition = new();
    public CombatConditionSet DeactivationCondition = new();

    /// <summary>The id of a template in "fx_bundle/EC/".</summary>
    public string ECName = "";

    /// <summary>Follows the events of every skill of the unit, not only those of its own.</summary>
    public bool ListenToAll;

    /// <summary>Waits for the first hit of the skill's move.</summary>
    public bool WaitForMoveHit;

    /// <summary>Gives each cast a target object of its own, so that effects of several casts stay apart.</summary>
    public bool SetSkillTargetPosition;

    public bool PlayECOnTarget;
    public bool PlayECOnSkillPosition;
    public bool PlayECOnSelf;

    /// <summary>Plays wherever the simulation applies <see cref="TargetProperty"/>.</summary>
    public bool PlayECOnPropertyEffect;

    public bool PlayECOnScreenCenter;

    /// <summary><see cref="Stop"/> ends only the oldest effect.</summary>
    public bool StopFirstEC;

    /// <summary>The effect loops until it is stopped or its property effect expires.</summary>
    public bool Persistent;

    public bool RandomRotation;
    public bool AlignRotationWithSource;

    /// <summary>Plays at set-up, and again every <see cref="RepeatDuration"/> seconds if that is positive.</summary>
    public bool PlayOnAwake;

    public float RepeatDuration;

    /// <summary>Seconds by which it starts ahead of a persistent skill's first pulse, to show what is about to land.</summary>
    public float LeadTime;

    /// <summary>A property-effect id; empty matches all.</summary>
    public string TargetProperty = "";

    /// <summary>The skill index whose events it follows.</summary>
    public int Index { get; set; }

    /// <summary>Null for a controller of an animator.</summary>
    public CombatSkill? SourceSkill { get; private set; }

    public string DisplayName => ECName;
    public bool Collapsed { get; set; }
    public bool HideSkillOptions { get; set; }

    /// <summary>
    /// Reads the short forms used in templates: "DODGE=ec_dodge" plays an effect on the unit at that event,
    /// "STUN_START..STUN_END,DEATH=ec_stun" from one event to any of the others, "@fuse=ec_fuse" while that property effect lasts.
    /// </summary>
    public static CombatEC Parse(string text)
    {
        if (text.Split('=') is not [var trigger, var effect])
            throw new FormatException($"'{text}' is not of the form EVENT=effect");
        if (trigger.StartsWith('@'))
            return new() { ECName = effect, PlayECOnPropertyEffect = true, TargetProperty = trigger[1..], Persistent = true };
        string[] events = trigger.Replace(',', ' ').Split("..", 2);
        return new()
        {
            ECName = effect,
            PlayECOnSelf = true,
            ActivationCondition = CombatConditionSet.Parse(events[0]),
            DeactivationCondition = CombatConditionSet.Parse(events.ElementAtOrDefault(1) ?? ""),
            Persistent = events.Length > 1,
        };
    }

    public void Init(CombatActor? sourceActor, CombatSkill? sourceSkill, SimEventBridge? eventReceiver, bool allowMultipleECs)
    {
        OnDestroy();
        this.sourceActor = sourceActor;
        SourceSkill = sourceSkill;
        this.eventReceiver = eventReceiver;
        this.allowMultipleECs = allowMultipleECs || PlayECOnPropertyEffect;
        eventReceiver?.RegisterForEventType(this, SimEventTypes.PROPERTY_EFFECT_TARGETS_UPDATED);
        eventReceiver?.RegisterForEventType(this, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY);
        eventReceiver?.RegisterForEventType(this, SimEventTypes.SOURCE_PROPERTY_EFFECT_EXPIRE);
        FXManager.Instance.RegisterPooledFX(ECName);
        if (PlayOnAwake)
            Repeat();
    }

    /// <summary>Ends the registrations that <see cref="Init"/> made.</summary>
    public void OnDestroy()
    {
        eventReceiver?.UnregisterFromAllEventTypes(this);
        (eventReceiver, repeatTimer) = (null, 0);
        SavedInfoQueue.Clear();
        hitTargetsListenerMap.Clear();
    }

    /// <param name="arg">The argument of the simulation event.</param>
    /// <param name="targets">Whom the effect's hit events hit.</param>
    public FX? Run(CombatActor? actor, object? arg, List<SceneObject>? targets)
    {
        if (ECName == "" || actor == null || (!allowMultipleECs && HasActiveFx()))
            return null;
        var target = FindPlace(actor, arg as SimEvent.SkillInfo);
        Orient(target.Transform, actor.Transform.WorldPosition);

        int index = GetNextAvailableIndex();
        string indexText = index.ToString(CultureInfo.InvariantCulture);
        var fx = FXManager.Instance.LoadFX(ECName, target, AssetManager.AssetStorage.TEMPORARY, useFXCache: true, null, indexText);
        if (fx != null)
        {
            if (AlignRotationWithSource)
                fx.Transform.WorldPosition = actor.Transform.WorldPosition;
            fx.Reset();
            Play(fx, actor.Object);
            CollectHitTargets(fx, target, targets, skillId: (arg as SimEvent.SkillInfo)?.skillID ?? arg as string ?? "");
            _currentFx.Add(new(GetKey(target) + indexText, fx, index));
        }
        actor.ClearQueuedAnimEvents();
        return fx;
    }

    /// <summary>Remembers a use of the skill until <see cref="RunSaved"/>.</summary>
    public void SaveInfo(CombatActor? actor, SimEvent.SkillInfo skillInfo)
    {
        this.actor = actor;
        SavedInfoQueue.Add(skillInfo);
    }

    public void RunSaved(List<SceneObject>? targets)
    {
        if (actor == null || SavedInfoQueue is not [var oldest, ..])
            return;
        SavedInfoQueue.RemoveAt(0);
        Run(actor, oldest, targets);
    }

    public void UpdateTick(float dt, bool standardUpdate, bool alwaysUpdate)
    {
        for (int i = _currentFx.Count - 1; i >= 0; i--)
        {
            // A hit event of an effect can kill the owner, which empties the list.
            if (i < _currentFx.Count && _currentFx[i] is var info && !info.Step(dt, mayStep: alwaysUpdate || !standardUpdate))
                _currentFx.Remove(info);
        }
        if (repeatTimer > 0 && (repeatTimer -= dt) <= 0)
            Repeat();
    }

    /// <summary>Stops the effects, which then fade out by themselves.</summary>
    public void Stop() => End(count: StopFirstEC ? 1 : _currentFx.Count, skipToEnd: false);

    public void CleanUp() => End(_currentFx.Count, skipToEnd: true);

    public void ClearInCurrentFx(string key)
    {
        foreach (var info in _currentFx.FindAll(info => info.FxKey == key))
        {
            _currentFx.Remove(info);
            info.End(skipToEnd: true);
        }
    }

    public bool HasActiveFx() => _currentFx.Count > 0;

    public int GetNextAvailableIndex() => Enumerable.Range(0, _currentFx.Count + 1).First(index => !_currentFx.Exists(info => info.Index == index));

    public bool Equals(CombatEC? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => DisplayName;

    private string GetKey(SceneObject target) => $"{ECName}_{target.Id}";

    private void Repeat()
    {
        repeatTimer = RepeatDuration;
        Run(sourceActor, null, null);
    }

    private SceneObject FindPlace(CombatActor source, SimEvent.SkillInfo? info)
    {
        if (PlayECOnSelf)
            return source.Object;
        if (PlayECOnSkillPosition)
            return (info == null ? null : SourceSkill?.GetSkillTarget(info)?.Object) ?? source.Object;
        return (PlayECOnTarget ? CurrentBattle.FindActor(source.AgentAttackTargetID)?.Object : null) ?? source.Object;
    }

    private void Orient(Transform target, Vector3 sourcePosition)
    {
        if (RandomRotation)
            target.LocalEuler = new(0, Rand.Range(-180f, 180f), 0);
        else if (AlignRotationWithSource)
            target.LookAt(target.WorldPosition + (target.WorldPosition - sourcePosition));
    }

    private void Play(FX fx, SceneObject listener)
    {
        fx.CurrentTime = 0;

        // A fallen unit no longer steps its effects, but its controllers still hear every property effect.
        fx.useStandardUpdate = CurrentBattle.IsOver || sourceActor?.Agent?.Registers is { Active: false };
        fx.loop = Persistent;
        fx.Play(listener);
    }

    private void CollectHitTargets(FX fx, SceneObject attacker, List<SceneObject>? targets, string skillId)
    {
        var listener = fx.GetOrAdd<FXHitTargetsListener>();
        listener.Clear();
        listener.SetAttacker(attacker);
        if (targets != null)
            listener.AddTargets(targets);
        fx.RegisterListener(listener.Object);
        hitTargetsListenerMap[skillId] = listener;
    }

    private void End(int count, bool skipToEnd)
    {
        for (; count > 0 && _currentFx is [var oldest, ..]; count--)
        {
            _currentFx.RemoveAt(0);
            oldest.End(skipToEnd);
        }
    }
}
