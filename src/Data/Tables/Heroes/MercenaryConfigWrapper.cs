/*
 * Table of the simulation's own SimMercenaryConfig rows, with string keys.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class MercenaryConfigWrapper : BaseGameData<SimMercenaryConfig, string>;
