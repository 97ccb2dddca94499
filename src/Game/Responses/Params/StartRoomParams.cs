/*
 * Declares the rule parameters of a starting room, whose dungeon id SimEventInputter reads from
 * the room transition.
 */
using Brask.Pellam.RuleTrees;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Pellam.FirstResponder;

/// <summary>Only the dungeon id is ever filled.</summary>
[InputEvent(typeof(SimEventInputter), (int)SimEventTypes.START_ROOM)]
public sealed class StartRoomParams
{
    /// <summary>
    /// For ConstInt the cache collects the int constants of the named type, so editors can offer
    /// them by name.
    /// </summary>
    [RuleParam(typeof(SimDungeon.ArenaStyles), FieldType.ConstInt)] public const string ArenaStyle = "ArenaStyle";
    [RuleParam(typeof(SimDungeon.Directions), FieldType.ConstInt)] public const string Direction = "Direction";
    [RuleParam(typeof(string))] public const string DungeonId = "DungeonId";
}
