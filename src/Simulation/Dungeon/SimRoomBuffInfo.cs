namespace Brask.Simulation.Dungeon;

/// <summary>A buff that the room's defenders get when the room starts.</summary>
public sealed record SimRoomBuffInfo(
    string PropertyEffectID, int Level, int Team, AITypes AIType, SimMercenaryData.AffinityTypes AffinityType);
