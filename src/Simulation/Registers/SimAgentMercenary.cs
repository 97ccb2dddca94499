/*
 * Ties a fighting unit's registers, skills and AI program to the simulation. The constructor
 * builds the registers from the config through InitRegisters, and RegisteredToSim then makes the
 * agent known to its skills and to the AI world. Execute advances the agent by one tick, living or
 * dying, unless a wait holds it back. RestoreAgent looks the unit's data and skills up again from
 * saved ids.
 */
namespace Brask.Simulation;

/// <summary>Every unit that fights: a hero, an enemy, a boss, a tower or an escort.</summary>
public partial class SimAgentMercenary : SimAgent
{
    public SimAIProgram AIProgram = new();

    public SimAgentMercenary(SimAgentFactory.ConfigMerc config, SimSystem sim)
    {
        Sim = sim;
        // Sim must be set first, because InitRegisters reads it. The call is virtual, so an
        // override runs before the body of its own constructor.
        InitRegisters(config);
    }

    /// <summary>
    /// Null when Registers is empty or of another type, so callers test it before use.
    /// </summary>
    [JsonIgnore]
    public SimMercAgentRegisters? MercRegisters => Registers as SimMercAgentRegisters;

    public virtual void InitRegisters(SimAgentFactory.ConfigMerc config)
    {
        var registers = new SimMercAgentRegisters(
            Sim, config.Origin.X.IntValue, config.Origin.Y.IntValue, config.Orientation);
        Registers = registers;
        var hero = GetHero(config.Input);
        LogInit(config.Input);
        registers.ApplyData(config, hero, config.Input, config.TalismanInput);
        // The program is set up last, once the registers carry the unit's data.
        InitAIProgram(Sim);
    }

    public override void Execute()
    {
        // CountWait also counts the wait down, so it may be called just once a tick.
        if (MercRegisters is { } registers && !registers.CountWait())
        {
            if (registers.Active)
                registers.Execute();
            else
                ExecuteDeath();
            // Skills and program run for a dying agent too.
            registers.SkillLoadout.Execute();
            AIProgram.Execute(registers);
            base.Execute();
        }

        // Stands outside the wait check, so that the grid node is refreshed on skipped ticks as
        // well.
        Registers.WorldNodeIndex = Sim.AIWorld.AssignAgentToGrid(this);
    }

    public override void ExecuteBasic() => MercRegisters?.PropEffects.Execute();

    /// <summary>One tick of dying. A death is confirmed on its second tick.</summary>
    public virtual void ExecuteDeath()
    {
        if (MercRegisters is not { } registers)
            return;
        registers.DeathTicks++;
        registers.ConfirmedDeath |= registers.DeathTicks > 1;
        // With FinishDeathTicks at 30 the death finishes on tick 31; at 0 this line never finishes
        // it.
        registers.FinishedDeath |= registers.FinishDeathTicks >= 1 && registers.DeathTicks > registers.FinishDeathTicks;
    }

    public override bool IsVisuallyDead() => MercRegisters is { FinishedDeath: true };

    public override bool CanBeAutoTargetted() => MercRegisters is { } registers && registers.CanBeAutoTargetted(null);

    public override bool CanBeManuallyTargetted(SimMercAgentRegisters seeker, FInt squaredDistance) =>
        MercRegisters is { } registers && registers.CanBeManuallyTargetted(seeker, squaredDistance);

    public override void RegisteredToSim()
    {
        if (MercRegisters is { } registers)
        {
            foreach (var (_, skill) in registers.SkillLoadout.AllSkills)
                skill.OnRegisteredToSim(registers);
        }

        Sim.AIWorld.RegisterAgent(this);
    }

    public override void RestoreAgent(SimSystem sim)
    {
        base.RestoreAgent(sim);
        if (MercRegisters is not { } registers)
            return;

        // The stats stay as the level's modifiers have left them.
        var restore = registers.RestoreData;
        // Level and rarity come from the registers, the ids from the restore data.
        registers.MercData = GetHero(
            restore.MercDataId, restore.EvoId, restore.IsPerfectEvo, registers.StatsData.Level, registers.Rarity);
        registers.SkillLoadout.RestoreSkills(registers, restore.SkillData, restore.TalentLevel);
    }

    protected SimMercenaryData GetHero(SimMercenaryModle input) =>
        GetHero(input.GID, input.EvoId, input.IsPerfectEvo ? 1 : 0, input.Level, input.Rarity);

    /// <summary>
    /// The evolution id is turned into its level first, because the mercenary is looked up by that
    /// level. An unknown id throws, so callers never get null.
    /// </summary>
    private SimMercenaryData GetHero(string id, string evoId, int perfect, int level, int rarity)
    {
        var evolution = Sim.GameDataProvider.GetEvolutionData(evoId)
            ?? throw new KeyNotFoundException($"There is no evolution '{evoId}' for the mercenary '{id}'");
        return Sim.GameDataProvider.GetMercenaryData(id, evolution.Level, perfect, level, rarity)
            ?? throw new KeyNotFoundException($"There is no mercenary '{id}'");
    }

    private void LogInit(SimMercenaryModle input)
    {
        if (!Sim.LogController.IsEnabled)
            return;

        // Builds, for example, "INITREGISTERS h1 True 10 3 T:[t1,t2,] M:[m1 5,]"; when Mods is
        // null the M part is left out.
        var message = Sim.LogController.BeginMessage()
            .Append($"INITREGISTERS {input.GID} {input.IsPerfectEvo} {input.Level} {input.Rarity} T:[");
        foreach (string talisman in input.EquippedTalismans)
        {
            if (!string.IsNullOrEmpty(talisman))
                message.Append(talisman).Append(',');
        }

        if (input.Mods != null)
        {
            message.Append("] M:[");
            foreach (var mod in input.Mods)
            {
                if (mod.ModID.Length > 0)
                    message.Append($"{mod.ModID} {mod.ModValue},");
            }
        }

        Sim.LogController.LogMessage(message.Append(']'));
    }
}
