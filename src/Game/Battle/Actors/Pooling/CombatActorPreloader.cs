using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>
/// Fills the character pool before each room, so that a spawn loads nothing. A character is pooled as often as it
/// appears in its largest wave.
/// </summary>
public sealed class CombatActorPreloader
{
    private const string SkillSound = "battle_usespecial";

    // The last summon can still be on the field when the next one comes.
    private const int SummonsPerEffect = 2;

    /// <summary>The plan of the room that is prepared, by mercenary id.</summary>
    private Dictionary<string, PreloadedCharacter> preloadedCharacterMap = [];

    /// <summary>Gives a character instance its actor, with skills and sounds loaded.</summary>
    public static CombatActor AddActor(SceneObject character, MercenaryData data, bool loadSkills, bool isBoss)
    {
        character.Active = true;
        var actor = character.Add<CombatActor>();
        actor.Init();
        CombatActor.InitializeActorRenderer(character);
        actor.GamedataInit(data, preloadSkills: loadSkills, usesSkills: loadSkills, isBoss);
        return actor;
    }

    /// <summary>Replaces the affinity at the end of a mercenary id. Neutral and "all" count as fire.</summary>
    public static string ReplaceAffinityWithNew(string id, int affinity) => SimDungeonRoom.ReplaceAffinityWithNew(id, affinity);

    /// <summary>Counts the characters of a room into a plan.</summary>
    public static void PreloadRoom(SimDungeonRoom room, Dictionary<string, PreloadedCharacter> plan, SimInputCreator.SiegeRoomInput? siegeRoom)
    {
        foreach (var wave in room.WaveInstances)
        {
            foreach (var enemy in wave.EnemyInfo)
            {
                var type = (SimDungeon.EnemyTypes)(enemy.Config?.EnemyType ?? 0);
                AddCharacterToPreloadCount(plan, enemy.WorldState.ID, type != SimDungeon.EnemyTypes.BASIC, type == SimDungeon.EnemyTypes.BOSS);
            }
            StoreMaxWaveCount(plan);
        }

        // Escorts and interactables count as one more wave.
        foreach (var escort in room.RoomData.Escorts)
            AddCharacterToPreloadCount(plan, escort.MercID, loadSkills: true, isBoss: false);
        foreach (var interactable in room.RoomData.Interactables)
            if (CurrentBattle.Gamedata.Interactables.FindByPK(interactable.DataID) is { MercenaryDataID: not "" and var id })
                AddCharacterToPreloadCount(plan, id, loadSkills: true, isBoss: false);
        if (siegeRoom != null)
            PreloadSiegeRoomTalents(plan, siegeRoom);
        StoreMaxWaveCount(plan);
    }

    public void Preload(CombatGameManager gameManager, CombatActorPoolFacade pool)
    {
        var sim = gameManager.Sim!;
        var rooms = sim.Dungeon.DungeonRooms;
        preloadedCharacterMap = [];
        if (rooms.Count > 0)
            PreloadRoom(rooms[0], preloadedCharacterMap, siegeRoom: null);
        foreach (var opponent in sim.OriginalInput.Coliseum?.Mercenaries ?? [])
            GetOrAdd(preloadedCharacterMap, opponent.GID, loadSkills: true).Count++;
        PreloadSummons(preloadedCharacterMap, sim);
        PoolCharacters(pool, preloadedCharacterMap);
        CombatStatusEffects.Preload();
        AudioManager.Instance?.PreloadAudioFromAudioBank(SkillSound);
        if (rooms.Count <= 1)
            preloadedCharacterMap.Clear();
    }

    /// <summary>Characters that stay keep their instances; those that the next room does not use leave the pool.</summary>
    public void PreloadNextRoom(SimDungeonRoom room, CombatActorPoolFacade pool)
    {
        var plan = new Dictionary<string, PreloadedCharacter>();
        PreloadRoom(room, plan, room.SiegeRoomInput);
        PreloadSummons(plan, CurrentBattle.Sim!);
        foreach (var (id, current) in preloadedCharacterMap)
        {
            if (plan.TryGetValue(id, out var next))
                next.Count = Math.Max(next.Count, current.Count);
            else if (!IsShown(id))
                Unload(pool, id);
        }
        preloadedCharacterMap = plan;
        PoolCharacters(pool, plan);
        CombatStatusEffects.Preload();
    }

    public void Unload(CombatActorPoolFacade pool, string id) => pool.Unload(id);

    // An escort that follows the party into the next room is not in that room's plan.
    private static bool IsShown(string id) =>
        CombatActorManager.Instance?.Actors.Values.Any(actor => actor.MercenaryData?.PoolId == id) == true;

    private static PreloadedCharacter GetOrAdd(Dictionary<string, PreloadedCharacter> plan, string id, bool loadSkills, bool isBoss = false)
    {
        if (!plan.TryGetValue(id, out var character))
            plan[id] = character = new() { LoadSkills = loadSkills, IsBoss = isBoss, Data = CurrentBattle.Gamedata.Mercenaries.FindByPK(id) };
        return character;
    }

    private static void AddCharacterToPreloadCount(Dictionary<string, PreloadedCharacter> plan, string id, bool loadSkills, bool isBoss)
    {
        var character = GetOrAdd(plan, id, loadSkills, isBoss);
        character.CurrentWaveCount++;
        character.LoadSkills |= loadSkills;
    }

    private static void StoreMaxWaveCount(Dictionary<string, PreloadedCharacter> plan)
    {
        foreach (var character in plan.Values)
            (character.Count, character.CurrentWaveCount) = (Math.Max(character.Count, character.CurrentWaveCount), 0);
    }

    private static void PreloadSiegeRoomTalents(Dictionary<string, PreloadedCharacter> plan, SimInputCreator.SiegeRoomInput siegeRoom)
    {
        foreach (var talent in siegeRoom.Talents)
        {
            if (CurrentBattle.Gamedata.SimCastleTalents.FindByPK(talent.ID) is not { TalentParseType: SimCastleTalentData.TALENT_TEMPLATE } data)
                continue;
            foreach (string id in data.DataIDs)
                GetOrAdd(plan, data.ParseAffinity ? ReplaceAffinityWithNew(id, siegeRoom.RoomAffinity) : id, loadSkills: true).Count += data.TemplateCount;
        }
    }

    /// <summary>Counts what the party and the planned characters can summon.</summary>
    private static void PreloadSummons(Dictionary<string, PreloadedCharacter> plan, SimSystem sim)
    {
        var tables = sim.GameDataProvider;
        var party = sim.OriginalInput.PlayerInput.Mercenaries.Select(hero => CurrentBattle.Gamedata.Mercenaries.FindByPK(hero.GID));
        foreach (var summoner in party.Concat(plan.Values.Select(character => character.Data)).OfType<MercenaryData>().ToList())
        {
            foreach (string effectId in summoner.SkillIDs.SelectMany(id => tables.GetSkillData(id)?.PropEffectID ?? []))
            {
                if (tables.GetPropertyEffectData(effectId) is not { SummonID.Length: > 0 } effect || tables.GetSummonData(effect.SummonID) is not { } summon)
                    continue;
                string affinity = summon.Affinity == "" ? summoner.Affinity.ToString() : summon.Affinity;
                GetOrAdd(plan, $"{summon.MercID}_{affinity.ToLowerInvariant()}", loadSkills: true).Count += SummonsPerEffect;
            }
        }
    }

    private static void PoolCharacters(CombatActorPoolFacade pool, Dictionary<string, PreloadedCharacter> plan)
    {
        foreach (var (id, character) in plan)
        {
            if (character.Data is not { } data)
                continue;
            void Prepare(SceneObject instance) => OnCharacterPooled(instance, character);

            if (pool.IsPooled(id))
            {
                pool.CreateAdditional(id, character.Count, Prepare);
            }
            else if (CombatActorManager.LoadActor(data.TemplateName) is { } template)
            {
                // Several mercenaries can share a template, so it bears the pool key only while the entry is made.
                string templateName = template.Name;
                template.Name = id;
                pool.Create(template, character.Count, Prepare);
                template.Name = templateName;
            }
            else
            {
                LogManager.Log("Performance Warning - CACHE FAILED! Prefab not found: " + CombatActorManager.GetCharacterPath(data.TemplateName));
            }
        }
    }

    private static void OnCharacterPooled(SceneObject instance, PreloadedCharacter character)
    {
        if (instance.Get<CombatActor>() == null)
            AddActor(instance, character.Data!, character.LoadSkills, character.IsBoss);
        foreach (var model in SarvikCharacterUtility.GetModels(instance))
            model.GetOrAdd<ErosionMaterialOverride>();
    }

    public sealed class PreloadedCharacter
    {
        /// <summary>How many instances the pool must hold.</summary>
        public int Count { get; set; }

        public int CurrentWaveCount { get; set; }
        public bool LoadSkills { get; set; }
        public bool IsBoss { get; init; }

        /// <summary>Null for an unknown id.</summary>
        public MercenaryData? Data { get; init; }
    }
}
