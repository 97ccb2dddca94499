/*
 * Closes BaseGameData over the simulation's SimBossSkillData and string, adding no members.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class BossSkillWrapper : BaseGameData<SimBossSkillData, string>;
