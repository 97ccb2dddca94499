/*
 * Defines the nested types behind fields such as AIType, FaceType and RestoreData. The role
 * decides, among other things, who controls skills: IsPlayerInCharge lets the player hold back
 * only LEADER and ALLY, so a new role casts by itself unless it is added there.
 */
namespace Brask.Simulation;

// The roles and styles of fighting agents.
public partial class SimMercAgentRegisters
{
    public enum AITypes
    {
        NONE = 0,
        LEADER = 1,
        ALLY = 2,
        ALLY_SUMMON = 3,
        ALLY_SUPPORT = 4,
        ENEMY = 5,
        ENEMY_SUMMON = 6,
        BOSS = 7,
        MINIBOSS = 8,
        ELITE = 9,
        TOWER = 10,
        CATAPULT = 11,
        DEFENDER = 12,
        DEFENDER_LEADER = 13,
        ESCORT = 14,
        INTERACTABLE = 15,
        LURE = 16,
        ALLY_REINFORCEMENTS = 17,
        FRIENDLY_NPC = 18,
    }

    public enum RangeTypes
    {
        NONE = 0,
        MELEE = 1,
        RANGED = 2,
    }

    public enum TargetingStyles
    {
        STANDARD = 0,
        PRIORITIZE_ESCORT = 1,
        ONLY_GATE = 2,
        ONLY_BOSS = 3,
    }

    /// <summary>
    /// The constructor starts an agent on FACE_STATIC.
    /// </summary>
    public enum FacingTypes
    {
        FACE_NONE = 0,
        FACE_STATIC = 1,
        FACE_MOVEMENT = 2,
        FACE_COMBAT_TARGET = 3,
        FACE_VELOCITY = 4,
    }

    /// <summary>What a restored agent needs to fetch its game data again.</summary>
    public sealed class MercRestoreData
    {
        /// <summary>
        /// Holds ids and levels because MercData itself is left out of the JSON.
        /// </summary>
        public string MercDataId = "";
        public string EvoId = "";
        public int IsPerfectEvo;
        public int TalentLevel;
        public List<SimMercenarySkillData> SkillData = [];
    }
}
