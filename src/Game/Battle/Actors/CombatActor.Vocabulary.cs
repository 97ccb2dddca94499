/*
 * Lists the unit vocabulary as enums and exposes their names as string arrays, with lookups
 * between name and index for rigs and weapons. The enum members number themselves from 0, so a
 * name's place in its array equals its enum value. Reordering or inserting a member therefore
 * shifts the indices after it.
 */
namespace Brask.Gameplay.Combat;

// The words that the game data describes units with. Response rules and move overrides choose from them.
public partial class CombatActor
{
    public static readonly string[] RIG_TYPES = Enum.GetNames<RIG_TYPES_ENUM>();
    public static readonly string[] WEAPON_TYPES = Enum.GetNames<WEAPON_TYPES_ENUM>();
    public static readonly string[] INTERACT_TYPES = Enum.GetNames<INTERACT_TYPES_ENUM>();
    public static readonly string[] AFFINITY_TYPES = Enum.GetNames<AFFINITY_TYPES_ENUM>();
    public static readonly string[] RACE_TYPES = Enum.GetNames<RACE_TYPES_ENUM>();
    public static readonly string[] GROUP_TYPES = Enum.GetNames<GROUP_TYPES_ENUM>();

    public enum RIG_TYPES_ENUM
    {
        none, humanoid, beast, serpent, prop,
    }

    public enum WEAPON_TYPES_ENUM
    {
        none, crossbow, bow, dual_weapon_sm, onehand, onehand_shield, twohand, dual_weapon_lg, unarmed, onehand_rapier, sword_shield,
        onehand_weapon, twohand_axe, book, touch, damage, cannon, axe, sword, hammer, daggers, spear, staff, ladle, tome, fork,
        scythe, club, drum, torch, maul, tree,
    }

    public enum INTERACT_TYPES_ENUM
    {
        none, destructible, portal, heal, pickup, chest,
    }

    public enum AFFINITY_TYPES_ENUM
    {
        none, fire, water, wind, holy, evil,
    }

    public enum RACE_TYPES_ENUM
    {
        none, human, dwarf, undead, animal, demon, insect, orc, golem, dragon,
    }

    /// <summary>
    /// GamedataInit compares a unit's group with the literal "prop", so that spelling matters
    /// beyond this list.
    /// </summary>
    public enum GROUP_TYPES_ENUM
    {
        none, runa, eskil, maren, halvard, tove, zeba, pelle, sunniva, ama, fenn, izar, bodil, ulmar, keiro, wolf, imp, bandit,
        spider, wight, brute, drummer, witch, sapper, guard, troll, wyrm, vargan, prop, catapult, tower,
    }

    /// <summary>
    /// A negative or too large index gives an empty string instead of an exception.
    /// </summary>
    public static string GetRigTypeFromIndex(int index) => RIG_TYPES.ElementAtOrDefault(index) ?? "";

    /// <summary>
    /// Matching is case-sensitive: "beast" gives 2, while "Beast" or an unknown name gives -1,
    /// which GetRigTypeFromIndex turns into an empty string.
    /// </summary>
    public static int GetIndexFromRig(string name) => Array.IndexOf(RIG_TYPES, name);

    public static string GetWeaponTypeFromIndex(int index) => WEAPON_TYPES.ElementAtOrDefault(index) ?? "";

    public static int GetIndexFromWeapon(string name) => Array.IndexOf(WEAPON_TYPES, name);
}
