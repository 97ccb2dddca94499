/*
 * Binds skill pattern rows to the shared table base, keyed by string.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SkillPatternWrapper : BaseGameData<SimSkillPatternData, string>;
