namespace Brask.Simulation;

// The pending effects of every agent, so that they can be found and taken back.
public sealed partial class SimAgentController
{
    private const int OrderMemorySeconds = 10;

    private readonly Dictionary<int, List<SimCommand_PropertyEffect>> propertyEffectOrders = [];

    public void AddPropertyEffectSimCommand(int sourceId, SimCommand_PropertyEffect command)
    {
        if (!propertyEffectOrders.TryGetValue(sourceId, out var orders))
            propertyEffectOrders.Add(sourceId, orders = []);
        ForgetOldOrders(orders);
        orders.Add(command);
    }

    /// <summary>Executed orders are kept only for the presentation, which looks them up while it shows their hit.</summary>
    private void ForgetOldOrders(List<SimCommand_PropertyEffect> orders)
    {
        int oldestTick = simSystem.TotalTicks - simSystem.SecondsToTicks(OrderMemorySeconds);
        int count = 0;
        while (count < orders.Count && orders[count].AlreadyExecuted && orders[count].Tick < oldestTick)
            count++;
        orders.RemoveRange(0, count);
    }

    /// <summary>The latest matching order. Target 0 and an empty id match all.</summary>
    public SimConfig_PropertyEffect? FindPropertyEffectOrder(int sourceID, int targetId, string? id, bool allowNullTarget)
    {
        if (!propertyEffectOrders.TryGetValue(sourceID, out var orders))
            return null;
        for (int i = orders.Count - 1; i >= 0; i--)
        {
            var config = orders[i].Config;
            int orderTarget = config.TargetConfig.AgentID;
            if (config.SourceConfig.AgentID == sourceID
                && (targetId < 1 || (allowNullTarget && orderTarget < 1) || orderTarget == targetId)
                && (string.IsNullOrEmpty(id) || config.PropertyEffectID == id))
                return config;
        }
        return null;
    }

    /// <summary>Stops tracking the orders of skills; they still take effect.</summary>
    public void RemoveSkillPropertyEffectOrdersBySourceID(int sourceId)
    {
        if (propertyEffectOrders.TryGetValue(sourceId, out var orders))
            orders.RemoveAll(static order => order.Config.IsSkill);
    }

    /// <summary>Cancels the orders that can still be interrupted.</summary>
    public void RemoveAllPropertyEffectOrdersBySourceID(int sourceId)
    {
        if (!propertyEffectOrders.TryGetValue(sourceId, out var orders))
            return;
        for (int i = orders.Count - 1; i >= 0; i--)
        {
            if (!orders[i].AlreadyExecuted && orders[i].Config.Interruptable())
                Cancel(orders, i);
        }
    }

    /// <summary>Cancels the orders from and to the agent.</summary>
    public void RemoveAllPropertyEffectOrders(int sourceId)
    {
        RemoveAllPropertyEffectOrdersBySourceID(sourceId);
        foreach (var orders in propertyEffectOrders.Values)
        {
            for (int i = orders.Count - 1; i >= 0; i--)
            {
                if (!orders[i].AlreadyExecuted && IsTarget(orders[i].Config, sourceId))
                    Cancel(orders, i);
            }
        }
    }

    private static bool IsTarget(SimConfig_PropertyEffect config, int agentId) =>
        config.TargetConfig.AgentID == agentId || config.Target?.AgentID == agentId;

    public void RemoveAllPropertyEffectOrders()
    {
        foreach (var orders in propertyEffectOrders.Values)
        {
            for (int i = orders.Count - 1; i >= 0; i--)
                Cancel(orders, i);
        }
    }

    // The battle skips commands that have been executed.
    private static void Cancel(List<SimCommand_PropertyEffect> orders, int index)
    {
        orders[index].AlreadyExecuted = true;
        orders.RemoveAt(index);
    }
}
