/*
 * Finds a boss's skills by filtering the table, because one skill can list several bosses.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class BossSkillWrapper : BaseGameData<SimBossSkillData, string>
{
    public List<SimBossSkillData> GetByBossId(string bossId) => Items.FindAll(skill => skill.BossIds.Contains(bossId));
}
