/*
 * Adds the foundation components to the boot object and registers the user, time and game data
 * services, all in one pass without waiting. RegisterUserAndTime needs no boot object, so it can
 * also be called by itself.
 */
using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Engine;

namespace Brask;

public sealed class BraskCoreBootService : ICoreBootService
{
    public static void RegisterUserAndTime()
    {
        var users = new UserManager();
        // One UserManager stands behind all three types, so whoever asks for any of them shares
        // the same user state.
        ServiceLocator.Register<IUserStatProvider>(users);
        ServiceLocator.Register(users);
        ServiceLocator.Register<IUserProvider>(users);

        var time = new TimeCultureManager();
        ServiceLocator.Register<ITimeProvider>(time);
        ServiceLocator.Register<ICultureProvider>(time);
    }

    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        JsonConfig.Initialize();
        manager.Add<AssetManager>();
        manager.Add<CacheManager>();
        manager.Add<ClientManager>();
        RegisterUserAndTime();
        ServiceLocator.Register<IGamedataProvider>(manager.Add<GamedataManager>());
        manager.Add<PerformanceStats>();
        manager.Add<MainThreadManager>();
        manager.Add<LocalizationManager>();
        manager.Add<HapticsController>();
        yield break;
    }
}
