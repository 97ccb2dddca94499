/*
 * Keeps the simulation's talent slots in a table whose key is an integer.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SimTalentSlotWrapper : BaseGameData<SimTalentSlot, int>;
