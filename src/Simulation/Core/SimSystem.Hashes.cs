/*
 * Reduces the battle to numbers and text by which two runs can be compared. GetSimHash folds
 * chosen fields of the battle, its agents and their buffs together with XOR, so the order of the
 * visits does not matter, but the set of fields does. GetSimStateHash goes wider and hashes the
 * text of the serialized battle.
 */
namespace Brask.Simulation;

public sealed partial class SimSystem
{
    /// <summary>Hashes the battle's outcome. The server compares it with its own.</summary>
    public long GetSimHash()
    {
        // commandIndex starts at 1 and rises with each recorded user command: three commands leave
        // 4, even if one was dropped from the schedule.
        long hash = TotalTicks ^ ToLong(Paused) ^ ToLong(MatchOver) ^ ToLong(MatchTimedOut) ^ ToLong(_matchEndCalled)
            ^ commandIndex;
        foreach (var agent in AgentController.AgentBuffer)
        {
            hash ^= GetHash(agent.Registers);
            if (agent.Registers is SimMercAgentRegisters registers)
                hash ^= ToLong(agent.ClearRoom) ^ GetMercHash(registers);
        }
        return hash;
    }

    /// <summary>
    /// Positions and velocities go in as RawValue, so a difference in the fraction changes the hash
    /// too.
    /// </summary>
    private static long GetHash(SimAgentRegisters registers) =>
        registers.PosX.RawValue
        ^ registers.PosY.RawValue
        ^ registers.AgentID
        ^ registers.Health
        ^ registers.CurrentSpeed
        ^ registers.DesiredSpeed
        ^ registers.TeamIndex
        ^ registers.SpawnTick
        ^ registers.ObjectiveIndex
        ^ ToLong(registers.Active)
        ^ ToLong(registers.Spawned)
        ^ ToLong(registers.SoftPause)
        ^ registers.Dest.X.RawValue
        ^ registers.Dest.Y.RawValue
        ^ (long)registers.AgentType
        ^ registers.ForceVelocity.X.RawValue
        ^ registers.ForceVelocity.Y.RawValue
        ^ registers.SeparateVelocity.X.RawValue
        ^ registers.SeparateVelocity.Y.RawValue
        ^ registers.ProgramWaitTimer;

    private static long GetMercHash(SimMercAgentRegisters registers)
    {
        long hash = registers.KillFrame
            ^ (long)registers.WaitTimer
            ^ registers.AffinityBonus
            ^ registers.DeathTicks
            ^ registers.SkillWaitTime
            ^ registers.MinAttackTimer
            ^ registers.ForceFollowTime
            ^ registers.LastTargetID
            ^ registers.ForceCombatTargetID
            ^ registers.CombatTargetDistance.RawValue;
        foreach (var buff in registers.PropEffects.PropertyEffectBuffs)
        {
            // DataID needs the stable hash, because string.GetHashCode differs between .NET
            // processes.
            hash ^= buff.Power
                ^ (long)buff.Level
                ^ buff.StartTick
                ^ buff.ChainedPower
                ^ buff.CurrentDuration
                ^ buff.PropEffectIndex
                ^ SimUtils.GetStableHashCode(buff.DataID)
                ^ buff.Chance;
        }
        return hash;
    }

    private static long ToLong(bool value) => value ? 1 : 0;

    public long GetSimStateHash() => SimUtils.GetStableHashCode(GetState());

    /// <summary>
    /// Members marked JsonIgnore, such as Id and TickPhase, stay out of the text.
    /// </summary>
    public string GetState() => SimJson.Write(this);

    /// <summary>Keeps the input's text for the result.</summary>
    public void SerializeInput() => inputJson = SimJson.Write(OriginalInput);
}
