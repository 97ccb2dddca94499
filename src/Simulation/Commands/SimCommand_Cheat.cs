/*
 * Carries the attempted cheats as plain data. The class has no Execute of its own, so nothing here
 * reads the list or applies an entry.
 */
namespace Brask.Simulation;

/// <summary>Notes in the record of a battle that somebody tried to cheat. It changes nothing.</summary>
public sealed class SimCommand_Cheat : SimSystemCommand
{
    [JsonProperty("cheats")] public List<CheatConfig> cheatConfigs = [];

    public SimCommand_Cheat()
    {
    }

    public SimCommand_Cheat(int tick, int team, List<CheatConfig> cheatConfigs) : base(tick, team) =>
        this.cheatConfigs = cheatConfigs;

    public override bool IsUserCommand => true;

    /// <summary>
    /// Json.NET writes enums as numbers by default, so renumbering these members, or those of
    /// CheatType, would change what older records mean.
    /// </summary>
    public enum Modification
    {
        KeepAsIs = 0,
        Enable = 1,
        Disable = 2,
        Invert = 3,
    }

    public enum CheatType
    {
        Cooldown = 0,
        Kill = 1,
        Hurt = 2,
        Invincible = 3,
        InvincibleAll = 4,
        DontAutoAttack = 5,
        DontMove = 6,
        DontMoveAll = 7,
        DontAct = 8,
        NoCombat = 9,
        Freeze = 10,
        AlwaysProc = 11,
        NeverProc = 12,
        DontTick = 13,
        DontTickAll = 14,
        ZeroDamage = 15,
        BossOverdrive = 16,
        OneDamage = 17,
        AddPropertyEffect = 18,
        TriggerNIS = 19,
        SpawnCharacter = 20,
        CompleteRoom = 21,
        HurtOne = 22,
        IgnoreBattleTimer = 23,
    }

    public sealed class CheatConfig
    {
        /// <summary>
        /// These fields carry no JSON names, so their C# names are the keys in the record and
        /// renaming one breaks older records.
        /// </summary>
        public CheatType type;
        public Modification modification;
        public int agentId;
        /// <summary>
        /// Declared as object, so by default Json.NET reads a structured payload back as a JObject,
        /// not as its former type.
        /// </summary>
        public object? payload;

        public bool IsSingle => SimAgent.IsValidId(agentId);
    }

    public sealed class PropEffectData
    {
        public int type;
        public int power;
        public int duration;
    }
}
