using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>Authored entries by the simulation event types of their conditions, built once so that dispatch is one lookup.</summary>
internal sealed class SimEventMap<T>
{
    private static readonly List<T> empty = [];
    private readonly Dictionary<SimEventTypes, List<T>> entries = [];

    public List<T> this[SimEventTypes type] => entries.GetValueOrDefault(type, empty);

    /// <summary>Only the event types of the conditions count, not their comparisons.</summary>
    public void Add(CombatConditionSet conditions, T entry)
    {
        foreach (var condition in conditions.Conditions)
            Add(condition.EventType, entry);
    }

    public void Add(SimEventTypes type, T entry)
    {
        if (!entries.TryGetValue(type, out var list))
            entries[type] = list = [];
        list.Add(entry);
    }

    public void Clear()
    {
        foreach (var list in entries.Values)
            list.Clear();
    }
}
