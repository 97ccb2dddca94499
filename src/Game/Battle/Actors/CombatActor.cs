using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Shows one simulation agent in a battle: a hero, a monster, an interactable or a persistent skill.
/// <see cref="CombatActorManager"/> creates, ticks and removes it. This file has the set-up and the end of its life.
/// </summary>
public partial class CombatActor : Actor, ISimEventListener
{
    private const string TargetBoneName = "target";
    private const string BlobShadowPath = "fte_misc_bundle/rendering/BlobShadow" + AssetId.TemplateExtension;
    private const string RewardInteractableId = "it_reward";
    private const float Percent = 0.01f;

    private Vector3 _defaultScale = Vector3.One;
    private float _healthBarY;
    private float _healthCalloutY;
    private float _statusCalloutY;
    private float _reticleScale = 1;

    public CombatActorAnimator? AnimControl { get; private set; }
    public CombatActorAudio? ActorAudioControl { get; private set; }
    public ActorFXStateTracker? FxStateTracker { get; private set; }
    public CombatSkillController? SkillController { get; private set; }
    public CombatWeaponModelManager? WeaponModelManager { get; private set; }
    public CombatLerpController CombatLerp { get; private set; } = null!;
    public FoeApproach Approach => field ??= new(this);
    public SimEventBridge? EventReceiver { get; private set; }

    /// <summary>Null for agents that are not mercenaries.</summary>
    public MercenaryData? MercenaryData { get; private set; }

    /// <summary>Null for agents that are not mercenaries.</summary>
    public SimMercAgentRegisters? MercReg { get; private set; }

    /// <summary>Null for agents that are not touch agents.</summary>
    public SimInteractableData? InteractableData { get; private set; }

    /// <summary>Stays true after the agent's death until the killing hit has been shown.</summary>
    public bool Alive { get; set; }

    public bool KnockedDown { get; set; }
    public bool HitStunned { get; set; }
    public bool IsDeathBySkill { get; set; }

    /// <summary>While it is set, the actor manager does not tick this actor.</summary>
    public bool IsWaiting { get; set; }

    /// <summary>The playback speed of animations and skills; 1 is normal.</summary>
    public float ProgramSpeed { get; set; } = 1;

    /// <summary>The playback speed of the basic attack; 1 is normal.</summary>
    public float AttackSpeed { get; set; } = 1;

    /// <summary>The point that others aim at.</summary>
    public SceneObject TargetBone { get; private set; } = null!;

    /// <summary>The point that this actor aims at.</summary>
    public SceneObject? TargetMarker { get; private set; }

    /// <summary>The point at attack range in front of the actor; projectiles without a target fly there.</summary>
    public SceneObject? AttackTarget { get; private set; }

    public Transform? HipTransform { get; private set; }

    public bool IsLeader => CombatActorManager.Instance?.LeaderActor == this;

    /// <summary>Puts the character's renderers, but not its effects, on the character layer.</summary>
    public static void InitializeActorRenderer(SceneObject sceneObject)
    {
        var found = new List<Renderer>();
        sceneObject.GetAllInChildren(found, inactive: true);
        foreach (var renderer in found)
            if (renderer.Get<Particles>() == null)
                renderer.Object.Layer = GameLayers.Character;
    }

    public override void Init()
    {
        base.Init();
        AnimControl = Get<CombatActorAnimator>();
        ActorAudioControl = GetOrAdd<CombatActorAudio>();
        FxStateTracker = GetOrAdd<ActorFXStateTracker>();
        GetOrAdd<FXRendererCollector>();
        _defaultScale = Transform.LocalScale;
        CreateAimPoints();
        AttachBlobShadow();
        WeaponModelManager = Get<CombatWeaponModelManager>();
        CombatLerp = GetOrAdd<CombatLerpController>();
        CollectRenderers();
    }

    /// <summary>Loads what does not depend on an agent, so that a pooled actor loads nothing when it spawns.</summary>
    public void GamedataInit(MercenaryData mercData, bool preloadSkills, bool usesSkills, bool isBoss)
    {
        AnimControl ??= Get<CombatActorAnimator>();
        SkillController = Get<CombatSkillController>();
        if (SkillController == null)
        {
            SkillController = Object.Add<CombatSkillController>();
            SkillController.GamedataInit(mercData, preloadSkills, usesSkills, isBoss);
        }

        string unitId = mercData.Group == "prop" ? mercData.TemplateName.Replace("pf_prp_", "") : mercData.Group;
        if (usesSkills)
            PrepareUsedSkills(mercData, unitId);
        if (unitId != "")
            ActorAudioControl?.SetupAudio(unitId);
    }

    /// <summary>Binds the actor to an agent. A pooled actor is bound again at every spawn.</summary>
    /// <param name="bossSetup">Is called when the actor's death move starts.</param>
    public virtual void SimInit(SimAgent agent, SimEventBridge eventBridge, Action<CombatActor, CombatMove>? bossSetup)
    {
        StopListeningToAgent();
        ResetBattleState();
        ListenToAgent(agent, eventBridge);
        if (AnimControl != null)
        {
            AnimControl.Init(this, eventBridge);
            deathAnimationDuration = AnimControl.GetDeathAnimLength();
        }
        ReadAgentData(agent);
        if (agent is SimAgentTouch)
            BindInteractable(agent);
        if (agent is SimAgentMercenary mercenary)
            BindMercenary(mercenary, bossSetup);
        StandReady();
    }

    /// <summary>Moves the actor to the agent that replaces its old one after a state restore.</summary>
    public void RestoreActor(SimAgent agent, SimAgent oldAgent)
    {
        SimInit(agent);
        CombatLerp.Restore(agent);
        agentPosition = agent.Registers.GetPosition();
        agentOrientation = agent.Registers.GetOrientation();
        agentDestination = agent.Registers.Dest;
        ReadAgentData(agent);
        SnapToAgent();
        EventReceiver?.UnregisterAgentEvents(oldAgent, this);
        EventReceiver?.RegisterAgentEvents(agent, this);
    }

    public void EndMatch()
    {
        IsWaiting = false;
        ProgramSpeed = 1;
        ComeToRest();
        UpdateIndicatorVisibility(enabled: false, checkLeader: true);
        CleanupSkillProxy();
        CheckForUnusedHitEvents();
        StopHighlight();
    }

    /// <summary>Places the actor for the victory scene; only the leader celebrates.</summary>
    public void Victory(Vector3 position, Quaternion rotation)
    {
        Transform.WorldPosition = position;
        Transform.WorldRotation = rotation;
        Transform.LocalScale = _defaultScale;
        AnimControl?.ClearState();
        if (MercReg?.AIType == AITypes.LEADER)
            AnimControl?.PlayVictory();
        else
            AnimControl?.CrossFadeToIdle();
    }

    public void Respawn() => AnimControl?.PlayVictory();

    public void Cleanup()
    {
        Transform.LocalScale = _defaultScale;
        StopListeningToAgent();
        AnimControl?.Cleanup();
        SkillController?.CleanUp();
        SkillController?.Unbind();
        CleanupSkillProxy();
        StopHighlight();
        UpdateIndicatorVisibility(enabled: false, checkLeader: true);
    }

    public void DestroyActor(bool force)
    {
        // An actor without an animator (a persistent skill) has nothing that could stay behind.
        if (!force && AnimControl is { DestroyOnDeath: false })
            return;
        CurrentBattle.Hud?.ReleaseHealthBar(this);
        Cleanup();
        Object.Destroy();
    }

    public Vector3 GetHealthBarPosition() => Raised(_healthBarY);

    public Vector3 GetHealthCalloutPosition() => Raised(_healthCalloutY);

    public Vector3 GetStatusCalloutPosition() => Raised(_statusCalloutY);

    public float GetReticleScale() => _reticleScale;

    public override string ToString() => $"[CombatActor] {Object.Name}";

    protected override void OnLateFrame()
    {
        UpdateJitter();
        foreach (var proxy in allSkillProxies)
            proxy.LateUpdate();
    }

    protected override void OnDestroy()
    {
        StopListeningToAgent();
        AttackTarget.Live()?.Destroy();
    }

    private Vector3 Raised(float height) => Transform.WorldPosition + Vector3.UnitY * height;

    private void CreateAimPoints()
    {
        TargetBone = Object.FindDescendant(TargetBoneName) ?? Object;
        TargetMarker ??= new SceneObject(Object.Name + "_targetmarker", Object);
        if (AttackTarget != null)
            return;
        AttackTarget = new SceneObject(Object.Name + ":attack_target", Object.Parent);
        new SceneObject(TargetBoneName, AttackTarget).Transform.LocalPosition = new(0, 1.5f, 0);
    }

    private void AttachBlobShadow()
    {
        HipTransform = GetInChildren<HipLocator>()?.Bone ?? HipTransform;
        if (HipTransform != null && RenderProfileManager.GetActiveProfile() is { postfx_shadows_blob: true })
            (AssetManager.Instance?.LoadAsset(BlobShadowPath, AssetManager.AssetStorage.TEMPORARY) as SceneObject)?.Copy(HipTransform.Object);
    }

    private void ResetBattleState()
    {
        Transform.LocalScale = _defaultScale;
        KnockedDown = HitStunned = IsDeathBySkill = IsWaiting = TelegraphingSkill = _usingSkill = _jitter = false;
        agentSpeed = AgentAttackTargetID = AgentCombatTargetID = 0;
        ForgetOrders();
        Velocity = Vector3.Zero;
        AttackSpeed = 1;
        OnDieVisualAction = null;
        ForgetHits();
        SetVisibility(true);
    }

    private void ListenToAgent(SimAgent agent, SimEventBridge eventBridge)
    {
        SimInit(agent);
        CombatLerp.SetAgent(agent);
        EventReceiver = eventBridge;
        eventBridge.RegisterAgentEvents(agent, this);
        this.Listen(GameEventsConstants.ON_COMBAT_AGENT_DIE, OnAgentDieVisual);
    }

    private void StopListeningToAgent()
    {
        if (Agent != null)
            EventReceiver?.UnregisterAgentEvents(Agent, this);
        this.StopListening(GameEventsConstants.ON_COMBAT_AGENT_DIE);
    }

    private void ReadAgentData(SimAgent agent)
    {
        var gamedata = CurrentBattle.Gamedata;
        MercReg = agent.Registers as SimMercAgentRegisters;
        MercenaryData = MercReg == null ? null : gamedata.Mercenaries.FindByPK(MercReg.DataID);
        InteractableData = MercReg is SimAgentTouchRegisters touch ? gamedata.Interactables.FindByPK(touch.InteractableGroupID) : null;
    }

    private void BindInteractable(SimAgent agent)
    {
        if (agent.Registers is SimAgentTouchRegisters { InteractableGroupID: RewardInteractableId })
            GetOrAdd<CombatActorReward>().Init(this);
        if (agent.CanBeAutoTargetted())
        {
            Indicator ??= LoadMarker(DestructibleMarker);
            Show(Indicator, true);
        }
    }

    private void BindMercenary(SimAgentMercenary agent, Action<CombatActor, CombatMove>? bossSetup)
    {
        var registers = MercReg!;
        if (registers.StatsData.AttackSpeedMod != 0)
            AttackSpeed = registers.StatsData.AttackSpeedMod / 100f;
        if (MercenaryData != null)
        {
            _healthBarY = MercenaryData.HealthBarY * EngineSimMathUtils.SIM_TO_WORLD;
            _healthCalloutY = MercenaryData.HealthCalloutY * EngineSimMathUtils.SIM_TO_WORLD;
            _statusCalloutY = MercenaryData.StatusCalloutY * EngineSimMathUtils.SIM_TO_WORLD;
        }
        Object.Name = $"{agent.AgentID}:{registers.DataID}";

        SkillController?.SimInit(this, agent, bossSetup);
        foreach (var proxy in allSkillProxies)
            proxy.SimInit(agent);

        if (registers.AIType == AITypes.ESCORT)
            CreateEscortIndicator();
        else if (registers.Team == SimAgentController.PLAYER_TEAM)
            CreatePlayerTeamIndicator(MercenaryData);

        float reticleSize = AnimControl is { ReticleOverrideSize: not 0 and var size } ? size : registers.Radius.IntValue / 100;
        _reticleScale = Math.Max(1, reticleSize);
        // A lamp's model is larger than the place in which it is touched.
        Indicator?.Transform.LocalScale = new Vector3(_reticleScale / Transform.LocalScale.X);
    }

    private void StandReady()
    {
        Alive = true;
        ProgramSpeed = 1;
        AnimControl?.ClearState();
        AnimControl?.SetIdle(CombatActorAnimator.IdleType.Default);
        AnimControl?.GameDataInit();
        _collider?.Enabled = false;
        StopHighlight();
        SetDefaultTargetMarkerPos();
    }

    private void ComeToRest()
    {
        _usingSkill = false;
        AbortBasicAttack();
        AnimControl?.SetStun(false);
        AnimControl?.SetKnockdown(false);
        AnimControl?.SetMoving(false);
    }
}
