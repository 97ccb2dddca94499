/*
 * Closes BaseGameData over the simulation's SimSummonData and string, adding no members.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SummonWrapper : BaseGameData<SimSummonData, string>;
