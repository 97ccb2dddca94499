/*
 * Creates an actor for each spawned agent of a shown kind, ties the two together in the actors
 * map, and takes the actor out again when the agent is destroyed. OnSpawn does the full job with
 * intro, role and events, while CreateActor only builds and binds. On removal an actor is left
 * standing as scenery, kept as a fallen party member, returned to the pool or destroyed. When the
 * simulation restores an earlier state, OnRestoreAgent moves surviving actors to their new agent
 * objects, and OnRestoreDone then removes the rest and fills the gaps.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Creating, recycling and rebinding actors as agents come and go.
public sealed partial class CombatActorManager
{
    private const string SpawnedPrefix = "ON_COMBAT_ACTOR_SPAWNED_";
    private const string PositionerSuffix = "_positioner";

    /// <summary>The red of enemies.</summary>
    private static readonly Color rivalInk = new(0.886f, 0.314f, 0.247f);

    /// <summary>
    /// Ids seen since the restore began. The set is cleared at RESTORE_AGENTS_START, filled by
    /// OnRestoreAgent and read by OnRestoreDone to find actors without an agent.
    /// </summary>
    private readonly HashSet<int> restoredAgentIds = [];

    // Actors that outlive their agents, such as a lit lamp. They stay until their room is left.
    private readonly List<CombatActor> leftBehind = [];

    /// <returns>Null if the agent has an actor already, is of a kind that is not shown, or lacks its game data.</returns>
    public CombatActor? CreateActor(SimAgent agent, SimEvent.SpawnInfo spawnInfo)
    {
        if (actors.ContainsKey(agent))
            return null;
        return agent switch
        {
            SimAgentMercenary { MercRegisters: { } registers } => CreateMercenaryActor(agent, registers, spawnInfo),
            SimAgentPersistentSkill => CreatePersistentSkillActor(agent, spawnInfo),
            _ => null,
        };
    }

    /// <summary>Actors are named "agent id:data id"; events about them end in the data id.</summary>
    private static void Announce(string prefix, CombatActor actor)
    {
        string name = actor.Object.Name;
        // "12:wolf" gives "wolf". A name without a colon is used whole, because IndexOf returns -1
        // and the slice then starts at 0.
        GameEventsManager.Instance.BroadcastMessage(prefix + name[(name.IndexOf(':') + 1)..]);
    }

    private void OnSpawn(SimAgent agent, SimEvent.SpawnInfo spawnInfo)
    {
        if (actors.ContainsKey(agent))
        {
            Log.Error($"try create: {agent.AgentID}\n");
            return;
        }
        // Has to come before CreateActor, so that the corpse is cleaned up before a new actor is
        // bound to the same agent.
        RetireCorpse(agent);
        if (CreateActor(agent, spawnInfo) is not { } actor)
            return;
        // Replaces the rotation that Bind took from the spawn info with the agent's current
        // facing.
        actor.SetRotation(EngineSimMathUtils.ToVector3(agent.Registers.Facing));
        StartIntro(actor);
        TakeRole(agent, actor);
        Announce(SpawnedPrefix, actor);
        // Here the agent stands for a siege skill, so its index picks the entry in SiegeSkills
        // that is bound to it and run.
        if (agent is SimAgentPersistentSkill { IsSiegeSkill: true } skill)
            UseSiegeSkill(skill.SkillIndex, agent);
    }

    // A revived hero gets a new actor. The old one must not show the hero's hits a second time.
    private void RetireCorpse(SimAgent agent)
    {
        if (deadAllies.Find(dead => dead.Agent == agent) is not { } corpse)
            return;
        deadAllies.Remove(corpse);
        corpse.Live()?.Cleanup();
        corpse.Object.Destroy();
    }

    /// <summary>
    /// The leader and allies also get a physics actor, and the leader is made known through
    /// SetLeaderActor, which moves the leader audio over as well.
    /// </summary>
    private void TakeRole(SimAgent agent, CombatActor actor)
    {
        var aiType = actor.MercReg?.AIType;
        if (aiType == AITypes.LEADER)
            SetLeaderActor(actor);
        if (aiType == AITypes.ESCORT)
            CurrentBattle.Dungeon?.HighlightEscortDest();
        if (aiType is AITypes.LEADER or AITypes.ALLY)
            CombatPhysicsManager.Instance?.CreateCombatPhysicsActor(agent, actor.Get<Collider>());
    }

    private CombatActor? CreateMercenaryActor(SimAgent agent, SimMercAgentRegisters registers, SimEvent.SpawnInfo spawnInfo)
    {
        if (CurrentBattle.Gamedata.Mercenaries.FindByPK(registers.MercData.ID) is not { } record)
        {
            LogManager.Log($"{registers.MercData.ID}: Invalid Data; cannot create UnitData\n");
            return null;
        }

        var character = GetCharacter(record, registers.AIType, EngineSimMathUtils.ToVector3SimToWorld(spawnInfo.position));
        character.Layer = GameLayers.Character;
        // Characters are reused, so a tint from an earlier use may still be set. That is why the
        // other branch removes it instead of doing nothing.
        if (character.Get<Model>()?.Overrides() is { } look)
        {
            // Capped at the last index the renderer has, so with 2 teams a unit of team 3 is drawn
            // as team 1.
            look.Set("_Team", Math.Min(registers.Team, RenderGlobals.NumTeams - 1));
            // In the arena and in sieges both sides bring the same heroes.
            if (record.InCollection && registers.Team != SimAgentController.PLAYER_TEAM)
                look.Set("inkColor", rivalInk);
            else
                look.Remove("inkColor");
        }
        SarvikCharacterUtility.SetAffinity(character, registers.MercData.Affinity);
        SarvikCharacterUtility.SetAwakened(character, registers.StatsData.Awakening != 0 || record.IsAwakened);
        // A reused character may already carry its actor. Adding another would leave two on one
        // object.
        var actor = character.Get<CombatActor>() ?? CombatActorPreloader.AddActor(
            character, record, loadSkills: registers.AIType != AITypes.ENEMY, isBoss: registers.AIType is AITypes.BOSS or AITypes.MINIBOSS);
        Bind(actor, agent, spawnInfo, SetUpBossDeath);

        if (character.Get<Collider>() is { } collider)
        {
            // Player units have their collider off and get no entry, so taps can only pick other
            // units. A reused character may come with either setting, so it is set each time.
            collider.Enabled = registers.Team != SimAgentController.PLAYER_TEAM;
            if (collider.Enabled)
                targetColliderDict[collider] = actor;
        }
        return actor;
    }

    /// <summary>
    /// The sources are tried in order and the first that is not null wins: the cinematic's own
    /// character, the pool, a copy of the loaded template, and last a crate, so the caller always
    /// gets an object.
    /// </summary>
    private SceneObject GetCharacter(MercenaryData record, AITypes aiType, Vector3 position) =>
        TakeFromCinematic(record)
        ?? TakeFromPool(record, aiType, position)
        ?? LoadActor(GetPrefabFromCharacter(record))?.Copy(null, position, Quaternion.Identity)
        ?? CreatePlaceholder(record, position);

    private SceneObject? TakeFromCinematic(MercenaryData record)
    {
        if (CurrentBattle.Manager?.NISManager?.GetPooledCharacter(record.PoolId) is not { } character)
            return null;
        character.SetParent(Pool?.Transform.Object, keepWorld: true);
        character.Active = true;
        return character;
    }

    private SceneObject? TakeFromPool(MercenaryData record, AITypes aiType, Vector3 position)
    {
        // Party heroes and support allies skip the pool and are loaded as copies.
        if (Pool == null || aiType is AITypes.LEADER or AITypes.ALLY or AITypes.ALLY_SUPPORT)
            return null;
        var character = Pool.Spawn(record.PoolId, position, Quaternion.Identity)?.Object;
        if (character == null)
            LogManager.Log("Performance Warning - Character NOT CACHED! " + record.ID);
        return character;
    }

    private static SceneObject CreatePlaceholder(MercenaryData record, Vector3 position)
    {
        LogManager.Log("You are missing the character prefab for: " + record.ID);
        var positioner = new SceneObject("Cube" + PositionerSuffix);
        positioner.Transform.WorldPosition = position;
        new SceneObject("Cube", positioner).Add<Model>().Source = Assets.Load<Figure>("figures/props/crate");
        return positioner;
    }

    /// <summary>
    /// The actor sits on the outer positioner object, which carries the world position, with a
    /// named child below it. There is no boss setup, as a skill has no boss death.
    /// </summary>
    private CombatActor CreatePersistentSkillActor(SimAgent agent, SimEvent.SpawnInfo spawnInfo)
    {
        string name = "PersistentSkill_" + agent.AgentID;
        var positioner = new SceneObject(name + PositionerSuffix);
        positioner.Transform.WorldPosition = EngineSimMathUtils.ToVector3SimToWorld(spawnInfo.position);
        _ = new SceneObject(name, positioner);
        var actor = positioner.Add<CombatActor>();
        actor.Init();
        Bind(actor, agent, spawnInfo, bossSetup: null);
        return actor;
    }

    /// <summary>
    /// Needs the event receiver that Init stores. Add throws if the agent is already in the map, so
    /// callers check for that first.
    /// </summary>
    private void Bind(CombatActor actor, SimAgent agent, SimEvent.SpawnInfo spawnInfo, Action<CombatActor, CombatMove>? bossSetup)
    {
        actor.SimInit(agent, eventReceiver!, bossSetup);
        actor.SetRotation(EngineSimMathUtils.ToVector3(spawnInfo.orientation));
        actor.SetSpawnInfo(spawnInfo);
        actors.Add(agent, actor);
    }

    private void OnDestroyAgent(SimAgent agent, bool force)
    {
        if (!actors.TryGetValue(agent, out var actor))
            return;
        // Runs while the agent is still in the map, so lookups made during the check still find
        // this actor.
        actor.CheckForUnusedHitEvents();
        actors.Remove(agent);
        if (actor.Get<Collider>() is { } collider)
            targetColliderDict.Remove(collider);

        // The order matters. Scenery is tested first, so a unit that stays after death is left
        // behind even on the player's team, and only what is neither scenery nor a player unit is
        // recycled or destroyed at once.
        if (actor.AnimControl is { DestroyOnDeath: false })
            RemoveScenery(actor, force);
        else if (actor.MercReg is { Team: SimAgentController.PLAYER_TEAM } ally)
            RemoveAlly(actor, ally.AIType);
        else if (!TryRecycle(actor))
            actor.DestroyActor(force);
    }

    // Scenery is never recycled: its transform responders fire only once, so a reused lamp would spawn lit.
    private void RemoveScenery(CombatActor actor, bool force)
    {
        if (force)
            actor.DestroyActor(force: true);
        else
            leftBehind.Add(actor);
    }

    private void DestroyLeftBehind()
    {
        foreach (var actor in leftBehind)
            actor.Live()?.DestroyActor(force: true);
        leftBehind.Clear();
    }

    private void RemoveAlly(CombatActor actor, AITypes aiType)
    {
        bool isPartyHero = aiType is AITypes.LEADER or AITypes.ALLY;
        if (isPartyHero)
            deadAllies.Add(actor);
        if (TryRecycle(actor))
            return;
        // The actor has left the map but its moves may still be playing, so hiding or destroying
        // waits for them. A party hero is only hidden, which keeps the object in deadAllies
        // usable.
        Run(actor.OnAllMovesComplete(() =>
        {
            // Only a party hero can come back, by a revive or for the victory.
            if (isPartyHero)
                actor.Object.Active = false;
            else
                actor.Live()?.DestroyActor(force: true);
        }));
    }

    /// <summary>
    /// An actor that the pool did not spawn is returned untouched with false, and the caller then
    /// has to dispose of it. For a pooled one the health bar and the actor's own state are released
    /// before it goes back, so the next user does not inherit them.
    /// </summary>
    private bool TryRecycle(CombatActor actor)
    {
        if (Pool?.IsSpawned(actor.Transform) != true)
            return false;
        CurrentBattle.Hud?.ReleaseHealthBar(actor);
        actor.Cleanup();
        return Pool.TryDespawn(actor.Transform);
    }

    private void OnRestoreAgent(SimAgent agent)
    {
        // Looks up by id, since the restored agent is a new object that the map does not know yet.
        // An agent without an actor is skipped here and may get one in OnRestoreDone.
        if (GetActorByAgentID(agent.AgentID) is not { Agent: { } oldAgent } actor)
            return;
        actor.RestoreActor(agent, oldAgent);
        // The map is keyed by agent object, so the entry has to move from the old key to the new
        // one. Otherwise later events for the new agent would not find the actor.
        actors.Remove(oldAgent);
        actors[agent] = actor;
        if (actor.MercReg?.AIType == AITypes.LEADER)
            SetLeaderActor(actor);
        restoredAgentIds.Add(agent.AgentID);
    }

    private void OnRestoreDone()
    {
        // ToList makes a copy, because the loop removes entries from the map it would otherwise be
        // walking.
        foreach (var (agent, actor) in actors.Where(pair => !restoredAgentIds.Contains(pair.Key.AgentID)).ToList())
        {
            actors.Remove(agent);
            actor.DestroyActor(force: false);
        }
        // CreateActor returns null for agents that kept their actor, so only the missing ones are
        // built. This path does not go through OnSpawn, so no intro plays and no spawn event is
        // sent.
        foreach (var agent in CurrentBattle.Sim!.AgentController.WorldState.Agents.Values)
            if (agent.Registers.Health != 0)
                CreateActor(agent, new(agent.Registers.GetPosition(), agent.Registers.GetOrientation()));
    }
}
