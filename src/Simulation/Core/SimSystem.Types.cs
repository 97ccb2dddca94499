namespace Brask.Simulation;

public sealed partial class SimSystem
{
    public enum ResultTypes
    {
        NONE = 0,
        WIN = 1,
        LOSS = 2,
        RETREAT = 3,
    }

    /// <summary>What the settings for automatic moves, attacks and skills can hold.</summary>
    public enum AutoControlStates
    {
        NONE = -1,
        FULL = 0,
        MANUAL = 1,
        SIMPLE = 2,
    }

    public sealed class Config : ISimHashProvider
    {
        public int TicksPerSecond;
        public bool IsSandboxMode;
        public string? LevelId;
        public List<string>? DebugDungeonModelIDs = [];
        public int Seed;
        public List<SimModifierModel>? Modifiers;
        public string? Location;
        public int AutoMove;
        public int AutoAttack;
        public int AutoSkill;

        /// <summary>
        /// Whether allies use skills by themselves: 0: none; 1: all but the chosen one, unless the player plays on full auto, as in
        /// older replays; 2: all, and the chosen one first while the player casts himself.
        /// </summary>
        public int AutoAllySkill;
        public int LootCount;
        public int AddEnemyLevel;
        public int AddEnemyEvo;
        public List<string>? StatMods;

        /// <summary>Leaves out the location and the modifiers: stored hashes were made without them.</summary>
        public long GetSimHash()
        {
            long hash = TicksPerSecond ^ (IsSandboxMode ? 1 : 0) ^ (long)Seed ^ AutoMove ^ AutoAttack ^ AutoAllySkill
                ^ AutoSkill ^ LootCount ^ AddEnemyLevel ^ AddEnemyEvo;
            if (!string.IsNullOrEmpty(LevelId))
                hash ^= SimUtils.GetStableHashCode(LevelId);
            foreach (string id in DebugDungeonModelIDs ?? [])
                hash ^= SimUtils.GetStableHashCode(id);
            foreach (string mod in StatMods ?? [])
                hash ^= SimUtils.GetStableHashCode(mod);
            return hash;
        }
    }

    /// <summary>What the battle holds for one team.</summary>
    public sealed class SimPlayer
    {
        public int team;
        public int leaderIndex;
        public int autoMove;
        public int autoAttack;
        public int autoSkill;
    }

    public sealed class State
    {
        public SimPlayer[] players;
        public List<SimSystemCommand> serializedCommands;
        public int TeamTarget;

        public State() : this(new SimPlayer[2], [])
        {
        }

        public State(SimPlayer[] players, List<SimSystemCommand> serializedCommands)
        {
            this.players = players;
            this.serializedCommands = serializedCommands;
        }
    }
}
