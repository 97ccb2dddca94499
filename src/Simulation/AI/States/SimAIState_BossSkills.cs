/*
 * Turns a boss's script lines into commands and plays one script per execution. The constructor
 * parses the records, drops those without any instruction and loads the first script.
 * FinishExecution then reports the loaded script as used and loads the next, so index must match
 * the commands that are set.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>Plays a boss's scripted skills in strict rotation. An interrupted script counts as used.</summary>
public abstract class SimAIState_BossSkills : SimAIState
{
    private const string SkillKeyword = "skill";
    private const string WaitKeyword = "wait";

    private readonly List<BossSkill> bossSkills = [];
    private int index;

    protected SimAIState_BossSkills(SimMercAgentRegisters reg, List<SimBossSkillData> records)
    {
        Name = "BOSSSKL";
        foreach (var record in records)
        {
            var commands = ParseCommands(record.Data, reg);
            if (commands.Count > 0)
                bossSkills.Add(new(record, commands));
        }
        // Without a usable script HasBossSkills stays untouched, and CanExecute is false from then
        // on.
        if (bossSkills.Count == 0)
            return;
        SetCommands(bossSkills[0].Commands);
        reg.SkillLoadout.HasBossSkills = true;
        // The first script is reported as used before it has played, so CanExecute depends on its
        // cooldown too.
        reg.SkillLoadout.OnBossSkillUsed(bossSkills[0].Data);
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        bossSkills.Count > 0 && reg.Active && reg.HasTarget && reg.CanReachTarget(SimCollisionFlags.NONE)
        && !reg.SkillLoadout.HasBossSkillCooldown();

    /// <summary>
    /// CanExecute is virtual, so a subclass's extra condition also ends the state, though not
    /// before a running attack skill is over.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && !reg.UsingAttackSkill;

    public override void FinishExecution(SimMercAgentRegisters reg)
    {
        base.FinishExecution(reg);
        if (bossSkills.Count == 0)
            return;
        reg.SkillLoadout.OnBossSkillUsed(bossSkills[index].Data);
        // With three scripts the index runs 0, 1, 2, 0. It moves only after the report above,
        // which needs the script just played.
        index = (index + 1) % bossSkills.Count;
        SetCommands(bossSkills[index].Commands);
    }

    /// <summary>Lines that are no instruction are left out.</summary>
    public static List<SimAICommand> ParseCommands(List<string> lines, SimMercAgentRegisters reg)
    {
        var commands = new List<SimAICommand>();
        foreach (string line in lines)
        {
            switch (line.Split(':'))
            {
                case [SkillKeyword, var skillId, ..]:
                    commands.Add(new SimAICommand_QueueSkill(reg.SkillLoadout.GetUseSkillIndex(skillId), true));
                    commands.Add(new SimAICommand_UseQueuedSkill());
                    break;
                case [WaitKeyword, var text, ..]:
                    // A failed parse leaves ms at 0, so "wait:abc" still adds a wait, while
                    // "wait:500" waits for 500 ms in ticks.
                    _ = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int ms);
                    commands.Add(new SimAICommand_WaitInTicks(reg.Sim.MsToTicks(ms)));
                    break;
            }
        }
        return commands;
    }

    private sealed record BossSkill(SimBossSkillData Data, List<SimAICommand> Commands);
}
