/*
 * Fills the service locator in a fixed order: components on the boot object first, then managers,
 * services, screen helpers and messaging. RegisterAll is the way in, and the private methods are
 * its stages. The order carries the dependencies, since the messaging stage fetches objects that
 * were registered before it.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Client.SocketPush;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Sarvik.Utilities.Store;
using Engine;
using static Brask.Pellam.Services.ServiceLocator;

namespace Brask.Sarvik;

/// <summary>
/// The one list of the game's managers and services. The boot runs it before every sign-in: components stay as they
/// are, everything else is replaced by a fresh object. A constructor may fetch only what stands above it.
/// </summary>
public static class GameServices
{
    public static void RegisterAll(SceneObject boot)
    {
        AddComponents(boot);
        // The scheduler isn't replaced on a repeated run: it is created only while no scene holds
        // one.
        if (Scenes.All<Scheduler>().Count == 0)
            Scheduler.Init();
        RegisterManagers();
        RegisterServices();
        RegisterScreenHelpers();
        RegisterMessaging();
        // A component like those of AddComponents, but registered too. A repeated run finds the
        // same object on the boot object and registers it again.
        Register(boot.GetOrAdd<SequenceManager>());
    }

    /// <summary>
    /// GetOrAdd makes a repeated run harmless to these: a component that is already there is
    /// returned with its state, so whatever it holds from one sign-in is still there at the next
    /// unless something clears it.
    /// </summary>
    private static void AddComponents(SceneObject boot)
    {
        boot.GetOrAdd<SettingsManager>();
        boot.GetOrAdd<SarvikTimelineManager>();
        boot.GetOrAdd<RenderGlobalsSelector>();
        boot.GetOrAdd<LevelInfoList>();
        boot.GetOrAdd<QuannSpriteManager>();
        boot.GetOrAdd<FtueManager>();
        boot.GetOrAdd<ProductsManager>();
        boot.GetOrAdd<ProfileManager>();
        boot.GetOrAdd<ChatManager>();
        boot.GetOrAdd<BackButtonEventManager>();
        boot.GetOrAdd<UnitObjectRefManager>();
    }

    private static void RegisterManagers()
    {
        // This one and the next are read from their static Instance and not made here, so both
        // have to be set up before RegisterAll runs.
        Register(GamedataManager.Instance);
        Register(LocalizationManager.Instance);
        Register(new ModifiersManager());
        Register(new LoginManager());
        Register(new LocalNotificationService());
        Register(new VimoNotificationManager());
        // The type argument registers the manager as the interface. Without it C# would infer the
        // concrete class, as it does for the plain calls around it.
        Register<IStoreManager>(new StoreManager(new VimoProductRulesHelper()));
        Register<IAnalyticsManager>(new VimoAnalyticsManager());
        Register(new MercenaryManager());
        // One object serves both interfaces, so edits made through ICastleEditManager and reads
        // through ICastleManager meet the same state. Two instances would drift apart.
        var castle = new CastleManager();
        Register<ICastleManager>(castle);
        Register<ICastleEditManager>(castle);
        Register(new SiegeManager());
        Register(new PartyManager());
        Register<IAchievementProvider>(new AchievementsManager());
        Register<ITooltipProvider>(new GlobalTooltipManager());
        Register(new TalismanManager());
        Register(new BattleManager());
        Register(new CampaignManager());
        Register(new QuestEventsManager());
        Register(new TimedDungeonsManager());
        Register(new InventoryManager());
        Register(new PODManager());
        Register(new GlobalNotifierManager());
        Register(new ColiseumManager());
        Register(new UpsellWindowManager());
        Register<IStorePoolProvider>(new StorePoolProvider());
        Register(new GiftsNewsManager());
        Register(new DailyChallengesEventManager());
    }

    /// <summary>
    /// These stand below the managers, so a manager can't count on its service in its own
    /// constructor and has to fetch it later.
    /// </summary>
    private static void RegisterServices()
    {
        Register(new ModifiersService());
        Register(new UserService());
        Register(new UserSettingsService());
        Register(new UserInventoryService());
        Register(new ProductService());
        Register(new AchievementService());
        Register(new GiftNewsService());
        Register(new QuestEventsService());
        Register(new GuildService());
        Register(new TournamentService());
        Register(new CastleService());
        Register(new SiegeService());
        Register(new MercenaryService());
        Register(new PartyService());
        Register(new CampaignService());
        Register(new BattleService());
        Register(new TalismanService());
        Register(new TimedDungeonService());
        Register(new PODService());
        Register(new ReplayService());
        Register(new ColiseumService());
        Register(new AnalyticsService());
        Register(new DailyChallengesEventService());
        Register(new ChatService());
    }

    private static void RegisterScreenHelpers()
    {
        Register<ILoadingScreenService>(new VimoDefaultLoadScreenService());
        Register<IDLCLoadingScreenService>(new VimoDLCLoadScreenService());
        Register(new CharacterCardContextProvider());
    }

    private static void RegisterMessaging()
    {
        // ChatService comes from RegisterServices, so this stage has to follow that one.
        Register(new MessagingManager(Require<ChatService>()));
        // Needs the MessagingManager of the line above; swapped, the two would break the chain
        // from ChatService through MessagingManager to GuildManager.
        Register(new GuildManager(Require<MessagingManager>()));
        Register(new SocketPushManager());
        Register(new VideoAdsManager());
    }
}
