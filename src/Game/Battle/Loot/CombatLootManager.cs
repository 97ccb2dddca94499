/*
 * Listens for loot being opened in the simulation and shows a callout for each item of that drop.
 * The constructor subscribes only when there is loot, and the event's integer argument selects the
 * entry in the loot list, so the list must keep the order in which the simulation counts drops.
 * Cleanup must be given the bridge that the constructor got, because no reference to it is kept.
 */
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>Names each item of an opened loot drop above the actor that dropped it.</summary>
public sealed class CombatLootManager : ISimPresentationListener
{
    private const string CALLOUT = "Sarvik/1.0_Battle/Callouts/SoftCurrencyCallout";
    private const float SECONDS_BETWEEN_ITEMS = 0.25f;

    private readonly List<LootInfo> lootInfo;
    private readonly CombatActorManager combatActorManager;
    private readonly CombatHudManager? combatHudManager;

    public CombatLootManager(CombatActorManager actorManager, CombatHudManager? hudManager, SimEventBridge eventBridge, List<LootInfo>? loot)
    {
        combatActorManager = actorManager;
        combatHudManager = hudManager;
        lootInfo = loot ?? [];
        if (IsLootDataValid())
            eventBridge.RegisterForEventType(this, SimEventTypes.LOOT_OPEN);
    }

    public bool IsLootDataValid() => lootInfo.Count > 0;

    public void Cleanup(SimEventBridge eventBridge) => eventBridge.UnregisterFromAllEventTypes(this);

    public void OnSimEvent(SimEvent e)
    {
        int index = e.GetIntArgValue();
        if (index < 0 || index >= lootInfo.Count)
        {
            LogManager.LogError($"Loot Error! Opened Loot Index is does not match loot in data! Index={index}; Data count={lootInfo.Count}");
            return;
        }
        // An event without an agent, or whose agent has no actor, shows nothing and isn't logged.
        if (e.Agent == null || combatActorManager.GetActor(e.Agent) is not { } actor)
            return;
        // The callouts are staggered by position: three items get delays of 0, 0.25 and 0.5
        // seconds.
        foreach (var (position, item) in lootInfo[index].Items.Index())
            combatHudManager?.ShowLootCallout(actor, $"{GetItemName(item.Key)} ×{item.GetValue()}", CALLOUT, position * SECONDS_BETWEEN_ITEMS);
    }

    /// <summary>
    /// Falls back to the raw id when the game data, the item or its name is missing.
    /// </summary>
    private static string GetItemName(string itemId) =>
        Texts.Localize(ServiceLocator.Require<IGamedataProvider>().Gamedata?.Items.FindByPK(itemId)?.FriendlyName ?? itemId);
}
