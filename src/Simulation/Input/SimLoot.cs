namespace Brask.Simulation;

/// <summary>The loot chests of a battle.</summary>
public sealed class SimLoot(SimSystem simSystem, int lootCount)
{
    public List<int> OpenedLootIndices { get; } = [];

    /// <summary>Keeps as many places as there is loot, drawn at random, and numbers them.</summary>
    public void AssignLootIndex(List<InteractableConfig> loots)
    {
        SimUtils.Shuffle(loots, simSystem.Random);
        int count = Math.Max(0, Math.Min(loots.Count, lootCount));
        for (int i = 0; i < count; i++)
            loots[i].LootIndex = i;
        loots.RemoveRange(count, loots.Count - count);
    }

    /// <summary>A number opens once in a battle, whichever room its chest stands in.</summary>
    public void OpenLoot(int interactableAgentId, int index)
    {
        if (OpenedLootIndices.Contains(index))
            return;
        OpenedLootIndices.Add(index);
        var chest = simSystem.GetAgentFromID(interactableAgentId);
        simSystem.EventManager.Post(simSystem.EventPool.GetEvent(chest, SimEventTypes.LOOT_OPEN, index));
    }
}
