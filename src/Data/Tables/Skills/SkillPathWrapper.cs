/*
 * Binds skill path rows to the shared table base, keyed by string.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SkillPathWrapper : BaseGameData<SimSkillPathData, string>;
