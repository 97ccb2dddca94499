/*
 * Binds skill logic rows to the shared table base, keyed by string.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SkillLogicWrapper : BaseGameData<SimSkillLogicData, string>;
