/*
 * Table of the simulation's own SimStatGrowthData rows, with string keys.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class StatGrowthWrapper : BaseGameData<SimStatGrowthData, string>;
