using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Sarvik;

public sealed partial class CombatMode
{
    /// <summary>Everything that one battle needs. It is filled before the mode change; the battle only reads it.</summary>
    public sealed partial class CombatModeConfig
    {
        public const string SIEGE_ID = "fortress_siege_dungeon_id";
        public const string COLISEUM_IDS = "coliseum_dungeon_ids";

        /// <summary>The server's id of the battle. Empty for battles that it didn't start, whose result stays local.</summary>
        public string? BattleId;
        public int Seed;
        public CombatModeTypes CombatModeType;
        public LevelInput? LevelInput;
        public SimInputCreator.SiegeV3Input? SimInputSiegeV3;
        public ColiseumInput? ColiseumInput;
        public SimInputCreator.ColiseumInput? SimInputColiseum;
        public int AddEnemyLevel;
        public int AddEnemyEvo;
        public List<string>? StatMods;
        public List<SimModifierModel>? Modifiers;

        /// <summary>The key of the level in the chapter-level table; empty when there is none.</summary>
        public string LevelDataID = "";
        public string Difficulty = "";

        /// <summary>The scene that the developer tools ask for in place of the level's own.</summary>
        public string SceneName = "";

        /// <summary>Dungeons forced by the developer tools.</summary>
        public List<string> DebugDungeonModelIDs = [];
        public CombatPlayerInfo Player = new();
        public string? OverrideLevelPrefabName;

        /// <summary>Set only when the battle plays a recording.</summary>
        public SimReplay.SimReplayData? ReplayData;
        public string? ReplayFilename;
        public bool SaveReplayAtMatchEnd;

        /// <summary>The windows that open afterwards; null: those that belong to the kind of battle.</summary>
        public TransitionWindowsInfo? WayBack;
        public bool DisableAutoAllySkill;
        public string SupportID = "";

        /// <summary>The loot that the server granted, in the order in which the simulation numbers its drops.</summary>
        public List<LootInfo>? Loot;

        /// <summary>Where the player goes after the battle. The developers' bench returns to itself.</summary>
        public GameModeManager.GameModeType ReturnMode = GameModeManager.GameModeType.HubMode;

        /// <summary>The next battle runs in the simulation's sandbox mode.</summary>
        public static bool Sandbox { get; set; }

        public static bool QuickStart { get; set; }

        /// <summary>The player attacks his own castle, which brings and costs nothing.</summary>
        public bool IsCastleTest => SimInputSiegeV3 is { IsTest: true };

        /// <summary>The scene that every room is shown in; null leaves each room its own.</summary>
        public string? ForcedScene => OverrideLevelPrefabName is { Length: > 0 } scene ? scene : SceneName != "" ? SceneName : null;

        /// <summary>The first of <see cref="DebugDungeonModelIDs"/>.</summary>
        public string DebugDungeonModelID
        {
            get => DebugDungeonModelIDs.FirstOrDefault("");
            set => DebugDungeonModelIDs = [value, .. DebugDungeonModelIDs.Skip(1)];
        }

        public static CombatModeConfig CreateSiegeV3Config(
            string? battleId, CombatPlayerInfo playerInfo, SimInputCreator.SiegeV3Input siegeV3Input) =>
            new() { BattleId = battleId, Player = playerInfo, CombatModeType = CombatModeTypes.SIEGE, SimInputSiegeV3 = siegeV3Input };

        public static CombatModeConfig CreateColiseumConfig(
            string? battleId, CombatPlayerInfo playerInfo, SimInputCreator.ColiseumInput coliseumInput) =>
            new() { BattleId = battleId, Player = playerInfo, CombatModeType = CombatModeTypes.COLISEUM_APVP, SimInputColiseum = coliseumInput };

        /// <summary>Strengthens the enemies as a castle of that level does. An unknown level adds nothing.</summary>
        public void ApplyCastleLevel(int castleLevel)
        {
            if (RecordContext.Current.Gamedata?.SimCastleLevels.FindByPK(castleLevel) is { } row)
                (AddEnemyLevel, AddEnemyEvo) = (row.AddLevel, row.AddEvo);
        }

        /// <summary>Lets each hero start with the health that the tower has stored for it.</summary>
        public void PopulatePODState()
        {
            var tower = ServiceLocator.Require<PODManager>();
            foreach (var hero in Player.Mercs)
            {
                if (tower.GetMercenaryStatus(hero.ID) is { } status)
                    (hero.Mods ??= []).Add(new SimMercenaryMod(SimDungeon.MOD_CURRENTHP, status.Hp));
            }
        }
    }
}
