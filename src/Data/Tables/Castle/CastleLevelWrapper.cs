/*
 * Keeps the simulation's castle levels in a table whose key is an integer.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class CastleLevelWrapper : BaseGameData<SimCastleLevelData, int>;
