/*
 * Holds the room's gates, toggles those whose schedule fires and tells which of them block a team.
 * TriggerGate sends the gate schedule through UpdateSchedule, which comes back to ToggleGates
 * here.
 */
namespace Brask.Simulation.Dungeon;

public sealed partial class SimDungeonRoom
{
    private readonly List<SimGate> gates = [];
    private readonly List<SimGate> closedGates = [];

    public List<SimGate> Gates => gates;

    /// <summary>The gates that block the team. The list is refilled by the next call.</summary>
    public List<SimGate> GetValidGates(int team)
    {
        closedGates.Clear();
        foreach (var gate in gates)
        {
            // A gate in the trigger state stops only the player's team, while a closed one stops
            // whichever team asks.
            if (gate.WorldState.State == SimDungeon.GATE_CLOSED
                || (gate.WorldState.State == SimDungeon.GATE_TRIGGER && team == SimAgentController.PLAYER_TEAM))
            {
                closedGates.Add(gate);
            }
        }

        return closedGates;
    }

    public void TriggerGate(SimGate gate) => UpdateSchedule(SimDungeon.SCHEDULE_GATE, gate.WorldState.Index);

    private void InitGates()
    {
        foreach (var config in RoomData.Gates)
            gates.Add(new(config));
    }

    private void ToggleGates(int schedule, int value)
    {
        for (int i = gates.Count - 1; i >= 0; i--)
        {
            var gate = gates[i];
            if (!gate.CanToggle() || !Matches(schedule, value, gate.Config.Schedule, gate.Config.ScheduleValue))
                continue;
            gate.ToggleGate(Sim);
            // Reported after the toggle, with the gate's index as the value that missions compare.
            ProcessObjectives(SimDungeon.MISSION_GATE, gate.WorldState.Index);
        }
    }
}
