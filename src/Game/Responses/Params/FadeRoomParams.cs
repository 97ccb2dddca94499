using Brask.Pellam.RuleTrees;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Pellam.FirstResponder;

/// <summary>The arena style is never filled, and the direction is always -1.</summary>
[InputEvent(typeof(SimEventInputter), (int)SimEventTypes.FADE_ROOM)]
public sealed class FadeRoomParams
{
    [RuleParam(typeof(SimDungeon.ArenaStyles), FieldType.ConstInt)] public const string ArenaStyle = "ArenaStyle";
    [RuleParam(typeof(SimDungeon.Directions), FieldType.ConstInt)] public const string ExitDirection = "ExitDirection";
}
