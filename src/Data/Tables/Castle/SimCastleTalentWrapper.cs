/*
 * Keeps the simulation's own castle talent rows under string keys.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SimCastleTalentWrapper : BaseGameData<SimCastleTalentData, string>;
