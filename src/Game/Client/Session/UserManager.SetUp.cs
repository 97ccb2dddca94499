using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Pellam.Managers;

// Fills the feature managers after the sign-in.
public sealed partial class UserManager
{
    /// <summary>The last set-up call has brought the player's state.</summary>
    public bool IsSetUp { get; private set; }

    /// <param name="onComplete">Comes after a failure too, and just before the answer is handed to the managers.</param>
    public void SetUpClientServerCall(Action? onComplete)
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        ClientManager.CurrentClient.At("/user/set-up-client").FatalOnError().Get<ResponseWrapper<SetUpClientResponse>>((_, response) =>
        {
            loading.Dispose();
            IsSetUp = response?.result != null;
            onComplete?.Invoke();
            if (response?.result is { } state)
                FillManagers(state);
        });
    }

    /// <summary>Fetches what the set-up answer lacks, without waiting for it.</summary>
    public void BackgroundServerCalls()
    {
        ServiceLocator.Require<TimedDungeonsManager>().GetUpcomingDungeons(null);
        ServiceLocator.Require<ColiseumManager>().GetAllColiseums(null);
        ServiceLocator.Require<PODManager>().GetActivePOD(null);
        ServiceLocator.Require<ProductService>().ClaimIAP((_, purchases) => InventoryManager.UpdateClientWithPurchases(purchases, usedFreeTokens: false));
        ProductsManager.Instance?.Restore(null);
    }

    // The order matters: parties, castle and talismans refer to heroes.
    private void FillManagers(SetUpClientResponse state)
    {
        Fill<InventoryManager, Inventory>(state.Inventory, (manager, inventory) => manager.UpdateInventory(inventory));
        if (state.UserSettings != null)
            SettingsManager.Instance?.SettingsCallback(null, state.UserSettings, null);
        Fill<MercenaryManager, UserMercenaries>(state.UserMercenaries, (manager, heroes) => manager.CopyMercenaries(heroes));
        Fill<IAchievementProvider, List<Achievement>>(state.AchievementsQuestResponse?.Achievements, (manager, all) => manager.UpdateAchievements(all));
        Fill<ICastleManager, Castle>(state.UserCastle, (manager, castle) => manager.UpdateCastle(castle));
        Fill<PartyManager, UserParties>(state.UserParties, (manager, parties) => manager.UpdateParties(parties));
        Fill<TalismanManager, List<Talisman>>(state.Talismans, (manager, talismans) => manager.ReplaceTalismans(talismans));
        if (state.Campaigns is [_, ..])
            Fill<CampaignManager, List<Campaign>>(state.Campaigns, (manager, campaigns) => manager.UpdateCampaigns(campaigns));
        if (!string.IsNullOrEmpty(UserStat?.GuildId))
            Fill<GuildManager, List<GuildFeedItem>>(state.Messages ?? [], (manager, feed) => manager.GetUserGuildInfo((_, _) => manager.AddGuildFeedItems(feed)));
        Fill<IStoreManager, UserStore>(state.UserStore, (manager, store) => manager.UpdateStore(store));
    }

    /// <summary>A missing or faulty part does not cost the player the other parts.</summary>
    private static void Fill<TManager, TPart>(TPart? part, Action<TManager, TPart> fill)
        where TManager : class
        where TPart : class
    {
        if (part != null)
            ClientUtils.Guard(() => fill(ServiceLocator.Require<TManager>(), part));
    }
}
