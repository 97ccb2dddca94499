/*
 * Receives the simulation's events and keeps the map from agents to actors in step with them. Init
 * has to run first, as it stores the event bridge that binding needs and, in a dungeon, builds the
 * pool. After that OnSimEvent sends spawn, destroy and restore events to the handlers that edit
 * the map, and OnFrame ticks the actors in it. Actors whose agent is gone may live on in
 * deadAllies or leftBehind, where lookups by agent no longer find them but CleanUp still does.
 */
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Keeps one <see cref="CombatActor"/> for every agent of the battle, ticks them and answers lookups.</summary>
public sealed partial class CombatActorManager : GameManager, ISimEventListener
{
    public const string INTRO_ANIMATION_KEY = "an_chr_intro";

    /// <summary>
    /// A weak reference does not keep a finished battle's manager in memory.
    /// </summary>
    private static WeakReference<CombatActorManager>? instance;

    private readonly Dictionary<SimAgent, CombatActor> actors = [];
    private readonly List<CombatActor> deadAllies = [];

    // Ticking an actor can add or remove others, so the frame walks a copy.
    private readonly List<CombatActor> tickedActors = [];

    private CombatActorPreloader? actorPreloader;
    private SimEventBridge? eventReceiver;

    /// <summary>Holds the character instances. Without one in the template, the pool on this object is used.</summary>
    public InstancePool? CombatActorPool;

    /// <summary>Null while no battle is shown.</summary>
    public static CombatActorManager? Instance => instance.Live();

    public Dictionary<SimAgent, CombatActor> Actors => actors;

    public CombatActor? LeaderActor { get => field.Live(); private set; }

    /// <summary>Null in a battle without a dungeon.</summary>
    public CombatActorPoolFacade? Pool { get; private set; }

    /// <summary>Actors and their moves wait.</summary>
    public bool IsStill { get; set; }

    /// <summary>One for each siege talent of the attacking player.</summary>
    public List<CombatSkillActor> SiegeSkills { get; } = [];

    public static string GetPrefabFromCharacter(MercenaryData record) => record.TemplateName;

    public static SceneObject? LoadActor(string id) =>
        AssetManager.Instance?.LoadCharacterSync(GetCharacterPath(id), AssetManager.AssetStorage.TEMPORARY);

    public static string GetCharacterPath(string id) => "Characters_Bundle/" + id + AssetId.TemplateExtension;

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        this.eventReceiver = eventReceiver;
        eventReceiver.RegisterForAllEvents(this);
        this.Listen(GameEventsConstants.ON_COMBAT_REFILL_MANA, RefillPlayerMana);
        // Without a dungeon the method ends here, so Pool and the preloader stay null and code
        // that uses them has to allow for that.
        if (gameManager.Sim.Dungeon == null)
            yield break;

        Pool = new(CombatActorPool ??= GetOrAdd<InstancePool>(), Transform);
        actorPreloader = new();
        actorPreloader.Preload(gameManager, Pool);
        if (gameManager.Sim.OriginalInput.Siege is { } siege)
            LoadSiegeSkills(siege.PlayerTalents);
    }

    public override void CleanUp()
    {
        this.StopListening(GameEventsConstants.ON_COMBAT_REFILL_MANA);
        eventReceiver?.UnRegisterForAllEvents(this);
        // Covers actors in the map, fallen heroes, scenery left behind and siege skills. It walks
        // a copy, so a cleanup that changes one of these lists does not break the loop.
        foreach (var actor in actors.Values.Concat(deadAllies).Concat(leftBehind).Concat(SiegeSkills).ToList())
            actor.Live()?.Cleanup();
        actors.Clear();
        CleanUpBossDeathMove();
    }

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            // The patterns also check the argument's type, so an event with a missing agent or
            // another kind of argument is ignored without an error.
            case SimEventTypes.SPAWN when e is { Agent: { } agent, Arg: SimEvent.SpawnInfo spawnInfo }:
                OnSpawn(agent, spawnInfo);
                break;
            case SimEventTypes.DESTROY when e.Agent != null:
                // The flag may come as a plain bool or wrapped in an event argument. Anything
                // else, null included, counts as not forced.
                OnDestroyAgent(e.Agent, force: e.Arg is true or SimEvent.SimEventArgBool { Value: true });
                break;
            case SimEventTypes.RESTORE_AGENTS_START:
                restoredAgentIds.Clear();
                break;
            case SimEventTypes.RESTORE_AGENT when e.Arg is SimAgent restored:
                OnRestoreAgent(restored);
                break;
            case SimEventTypes.RESTORE_AGENTS_DONE:
                OnRestoreDone();
                break;
            case SimEventTypes.END_MATCH:
                GetAllActors().ForEach(actor => actor.EndMatch());
                bossDeathCombatMove?.SetupBossDeathMatchEnd();
                break;
            case SimEventTypes.RESET_ACTORS:
                // Walks the new list from GetAllActors, so a callback may add or remove actors
                // meanwhile.
                GetAllActors().ForEach(actor => actor.AnimControl?.ClearAttackStates());
                break;
            case SimEventTypes.REFILL_MANA_DONE:
                CurrentBattle.Hud?.UpdateMana(LeaderActor, null);
                break;
        }
    }

    public CombatActor? GetLeaderActor() => LeaderActor;

    /// <summary>The actors of fallen party members, in order of death.</summary>
    public List<CombatActor> GetDeadAllies() => deadAllies;

    public CombatActor? GetActor(int agentId) => GetActor(CurrentBattle.Sim?.GetAgentFromID(agentId));

    public CombatActor? GetActor(SimAgent? agent) => agent == null ? null : actors.GetValueOrDefault(agent);

    /// <summary>Also finds an actor whose agent object the simulation has replaced or dropped.</summary>
    public CombatActor? GetActorByAgentID(int agentId)
    {
        foreach (var (agent, actor) in actors)
            if (agent.AgentID == agentId)
                return actor;
        return null;
    }

    public CombatActor? GetLeaderCombatTarget() =>
        LeaderActor is { } leader && SimAgent.IsValidId(leader.AgentCombatTargetID) ? GetActor(leader.AgentCombatTargetID) : null;

    public List<CombatActor> GetAllActors() => [.. actors.Values];

    /// <summary>
    /// The team is read from the agent's registers at the time of the call. Without a predicate the
    /// result is null, which is not false, so the whole team passes.
    /// </summary>
    public List<CombatActor> GetAllActorsByTeam(int team, Predicate<CombatActor>? predicate = null) =>
        [.. actors.Where(pair => pair.Key.Registers.Team == team && predicate?.Invoke(pair.Value) != false).Select(pair => pair.Value)];

    public void SetLeaderActor(CombatActor? newLeader)
    {
        // The old leader is released before the property changes. If the same actor is set again,
        // it loses its orders but ends with the leader audio on.
        LeaderActor?.ActorAudioControl?.SetAudioLeader(false);
        LeaderActor?.ForgetOrders();
        LeaderActor = newLeader;
        newLeader?.ActorAudioControl?.SetAudioLeader(true);
    }

    /// <summary>Call after the last room's assets were purged.</summary>
    public void PreloadNextRoom(SimDungeonRoom room)
    {
        // Done before the pool check, so scenery of the old room goes even when there is no pool.
        DestroyLeftBehind();
        if (Pool == null)
            return;
        actorPreloader?.PreloadNextRoom(room, Pool);

        // The purge also dropped the effects of the units that stay, which would otherwise load at their first use.
        List<CombatActor> pooled = [];
        CombatActorPool!.GetAllInChildren(pooled, inactive: true);
        // Union drops duplicates, so an actor that is both in the map and under the pool is
        // preloaded once.
        foreach (var actor in actors.Values.Concat(deadAllies).Union(pooled))
            actor.Live()?.SkillController?.PreloadAssets();
        foreach (var skillActor in SiegeSkills)
            skillActor.Skill?.PreloadEffects();
    }

    /// <summary>A talent whose skill is missing leaves no entry.</summary>
    public void LoadSiegeSkills(List<SimInputCreator.TalentInput> talents)
    {
        SiegeSkills.Clear();
        var gamedata = CurrentBattle.Gamedata;
        foreach (var talent in talents)
        {
            // Takes the first of the talent's data ids as the skill. An empty list does not match,
            // and the talent is skipped like one whose record, skill or asset is missing.
            if (gamedata.SimCastleTalents.FindByPK(talent.ID) is not { DataIDs: [var skillId, ..] }
                || gamedata.Skills.FindByPK(skillId) is not { } skill
                || CombatSkillController.LoadSkill(skill.AssetName, Transform)?.Get<CombatSkill>() is not { } loaded)
                continue;
            var skillActor = loaded.Object.Add<CombatSkillActor>();
            skillActor.Init();
            loaded.PreloadEffects();
            SiegeSkills.Add(skillActor);
        }
    }

    public void UseSiegeSkill(int index, SimAgent agent)
    {
        // An index without a loaded skill is ignored, so the agent still gets its actor but no
        // siege skill runs.
        if (index < 0 || index >= SiegeSkills.Count)
            return;
        // The skill has to be bound to the agent before it runs. The entry is shared, so a second
        // use binds it to the new agent.
        SiegeSkills[index].SimInit(agent);
        SiegeSkills[index].Run();
    }

    protected override void OnCreate() => instance = new(this);

    protected override void OnFrame()
    {
        // Returns before the siege skills too, so they wait along with the actors.
        if (IsStill)
            return;
        float dt = Clock.Delta;
        bool isRunning = CurrentBattle.Sim is { MatchOver: false };
        tickedActors.Clear();
        foreach (var actor in actors.Values)
            tickedActors.Add(actor);
        foreach (var actor in tickedActors)
        {
            if (actor.IsWaiting)
                continue;
            if (isRunning)
            {
                actor.UpdateTicks(dt);
                continue;
            }
            // Once the match is over, or without a simulation, the actor's own update is skipped.
            // Skills and animations still tick, so that what has begun can play on.
            actor.SkillController?.UpdateTicks(dt);
            actor.AnimControl?.UpdateTicks(dt);
        }
        foreach (var skillActor in SiegeSkills)
            skillActor.UpdateTicks(dt);
    }

    /// <summary>
    /// Repeats the unregistering from CleanUp, so an object destroyed without that call does not go
    /// on receiving events.
    /// </summary>
    protected override void OnDestroy() => eventReceiver?.UnRegisterForAllEvents(this);
}
