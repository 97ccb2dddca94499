/*
 * Builds a battle from its input and the game data up to the point where it can tick. The
 * constructor reads the settings, seeds Random, creates the controllers, works out the time limit,
 * schedules the opening commands and loads the dungeon last. The heroes are only scheduled here:
 * their commands wait until their tick runs. Siege, coliseum and chapter battles share this path
 * and differ in where the time limit and the dungeon ids come from.
 */
namespace Brask.Simulation;

public sealed partial class SimSystem
{
    // The order of these steps is behaviour: listeners register and random numbers are drawn on the way.
    public SimSystem(SimInput input, ISimGameDataProvider gameDataProvider, SimDungeonData? debugPayload = null)
    {
        OriginalInput = input;
        input.Siege?.CorrectRoomAffinities();
        // Taken after the room affinities are corrected, so that the hash describes the input the
        // battle really uses.
        InputHash = input.GetSimHash();
        CurrentConfig = input.Config;
        GameDataProvider = gameDataProvider;
        _isSandboxMode = CurrentConfig.IsSandboxMode;
        _ticksPerSecond = CurrentConfig.TicksPerSecond;
        // Whole milliseconds: 20 ticks a second give 50, 30 give 33. A rate of 0 gives 0 instead
        // of a division by zero.
        _msPerTick = _ticksPerSecond == 0 ? 0 : 1000 / _ticksPerSecond;
        Random = new SimRandom(CurrentConfig.Seed);

        AITargetController = new(this);
        AIWorld = new(this);
        EventManager = new(this);
        EventReceiver = new(EventManager);
        ListenToOwnEvents();
        AgentController = new(this);
        LogController = new(this);

        _matchTickTimeout = GetTimeLimitTicks();
        // The state holds the same serializedCommands list, so commands recorded later show up in
        // it without copying.
        _state = new([CreatePlayerRecord(), new() { team = SimAgentController.OPPONENT_TEAM }], serializedCommands);
        ShouldTick = true;

        BuffManager = new(this, input.Buffs, CurrentConfig.Modifiers, CurrentConfig.Location);
        Loot = new(this, CurrentConfig.LootCount);
        if (input.Siege?.PlayerTalents is { } talents)
        {
            _simPlayerSkillController = new();
            _simPlayerSkillController.Init(this, talents);
        }
        ScheduleStart(input.PlayerInput);

        BossSpawnWaitTicks = MsToTicks(gameDataProvider.GetNumericalConstant("combat_boss_spawn_pause_time"));
        MinibossSpawnWaitTicks = MsToTicks(gameDataProvider.GetNumericalConstant("combat_miniboss_spawn_pause_time"));
        SkillTreeLoader = new(new SimBehaviourTreeSkillParser());
        Dungeon = new(this, GetDungeonData(), input.Siege, input.Coliseum);
    }

    private void ListenToOwnEvents()
    {
        EventReceiver.RegisterForEventType(this, SimEventTypes.FORFEIT_MATCH);
        EventReceiver.RegisterForEventType(this, SimEventTypes.COMPLETE_DUNGEON);
        EventReceiver.RegisterForEventType(this, SimEventTypes.DEATH);
        EventReceiver.RegisterForEventType(this, SimEventTypes.DESTROY);
        EventReceiver.RegisterForEventType(this, SimEventTypes.ALL_ALLIES_REVIVE);
        EventReceiver.RegisterForEventType(this, SimEventTypes.RETREAT_DUNGEON);
        EventReceiver.RegisterForEventType(this, SimEventTypes.PENDING_MATCH_END);
    }

    /// <summary>
    /// Siege is tested before coliseum; without a level to look up, the limit is 0. A limit of 180
    /// seconds at 20 ticks a second gives 3600 ticks, while zero or less becomes NoTimeout, which
    /// CompleteTick does not count down.
    /// </summary>
    private int GetTimeLimitTicks()
    {
        int seconds = OriginalInput switch
        {
            { Siege: not null } => GameDataProvider.GetNumericalConstant("siege_time_limit"),
            { Coliseum: not null } => GameDataProvider.GetNumericalConstant("coliseum_time_limit"),
            _ => FindChapterLevel()?.TimeLimit ?? 0,
        };
        return seconds > 0 ? seconds * _ticksPerSecond : NoTimeout;
    }

    private SimChapterLevelData? FindChapterLevel() =>
        string.IsNullOrEmpty(CurrentConfig.LevelId) ? null : GameDataProvider.GetChapterLevelData(CurrentConfig.LevelId);

    private SimPlayer CreatePlayerRecord() => new()
    {
        team = SimAgentController.PLAYER_TEAM,
        autoMove = CurrentConfig.AutoMove,
        autoAttack = CurrentConfig.AutoAttack,
        autoSkill = CurrentConfig.AutoSkill,
    };

    private void ScheduleStart(SimInputCreator.PlayerInput party)
    {
        AddSystemCommand(new SimCommand_LoadDungeon());
        for (int i = 0; i < party.Mercenaries.Count; i++)
        {
            // The first mercenary leads. A hero with no talisman list at his position gets null.
            var aiType = i == 0 ? AITypes.LEADER : AITypes.ALLY;
            ScheduleHero(party.Mercenaries[i], party.Talismans.ElementAtOrDefault(i), aiType, i);
        }
        if (party.SupportMerc is not null)
        {
            ScheduleHero(party.SupportMerc, party.SupportMercTalismans, AITypes.ALLY_SUPPORT,
                SimAgentController.PartyCount);
        }
        // TotalTicks is still 0 in the constructor, so the ready command is due at tick 2.
        AddSystemCommand(new SimCommand_PlayerAgentsReady(TotalTicks + 2));
    }

    private void ScheduleHero(SimMercenaryModle hero, List<SimTalismanModel>? talismans,
        AITypes aiType, int index) =>
        AddSystemCommand(new SimCommand_CreatePlayerAgent(0, SimAgentController.PLAYER_TEAM, hero, talismans,
            AgentTypes.MERCENARY, aiType, index));

    /// <summary>
    /// Joins the rooms of the chosen dungeons, in the order of their ids, into the data of the
    /// first. Reading ids[0] is possible because GetDungeonIds either returns at least one id or
    /// throws.
    /// </summary>
    private SimDungeonData GetDungeonData()
    {
        var ids = GetDungeonIds();
        var data = GetDungeonData(ids[0]);
        for (int i = 1; i < ids.Count; i++)
            data.AddRooms(GetDungeonData(ids[i]).Rooms);
        return data;
    }

    private SimDungeonData GetDungeonData(string id) => GameDataProvider.GetDungeonData(id) switch
    {
        null => throw new KeyNotFoundException($"There is no dungeon '{id}'"),
        { Rooms.Count: 0 } => throw new InvalidDataException($"The dungeon '{id}' has no rooms that can be read"),
        var data => data,
    };

    /// <summary>
    /// Debug ids win over siege, coliseum and chapter level. They replace only the dungeon; the
    /// time limit still follows the input.
    /// </summary>
    private List<string> GetDungeonIds()
    {
        if (CurrentConfig.DebugDungeonModelIDs is { Count: > 0 } debugIds)
            return debugIds;
        if (OriginalInput.Siege is not null)
            return GetSiegeDungeonIds(OriginalInput.Siege);
        if (OriginalInput.Coliseum is not null)
        {
            string[] ids = (GameDataProvider.GetConstant("coliseum_dungeon_ids")
                ?? throw new KeyNotFoundException("The constant 'coliseum_dungeon_ids' is missing")).Split(',');
            // Takes one draw from Random, so a draw added before it can change the dungeon for the
            // same seed.
            return [ids[Random.Next(ids.Length)]];
        }
        return FindChapterLevel() is { } level
            ? [level.DungeonId]
            : throw new KeyNotFoundException($"There is no level '{CurrentConfig.LevelId}' to take the dungeon from");
    }

    /// <summary>
    /// Each section picks its dungeon with the order left by the room before it, so the rooms must
    /// be walked in their listed sequence. The first room gets 0; after a section of Order 3 the
    /// next gets 2.
    /// </summary>
    private List<string> GetSiegeDungeonIds(SimInputCreator.SiegeV3Input siege)
    {
        List<string> ids = [];
        int order = 0;
        foreach (var room in siege.Rooms)
        {
            var section = GameDataProvider.GetCastleSectionData(room.RoomID)
                ?? throw new KeyNotFoundException($"There is no castle section '{room.RoomID}'");
            ids.Add(section.GetDungeonId(order, Random));
            order = section.Order - 1;
        }
        return ids.Count > 0 ? ids : throw new ArgumentException("The defended castle has no rooms");
    }
}
