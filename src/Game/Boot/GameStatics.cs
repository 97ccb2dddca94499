/*
 * Ties the game's static state to the engine host through one persistent component. ResetWithHost
 * creates it and sets up two hooks: SaveUnsent, which App.BeforeQuit holds, sends a signed-in
 * player's open changes, and Reset, which the host is given, puts static state back to its
 * starting values. Services are disposed by the component's own OnQuit.
 */
using System.Globalization;
using Brask.Client;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Ends the game's process-wide state together with the engine host, so that the next host starts clean.</summary>
public sealed class GameStatics : Component
{
    private static GameStatics? instance;

    public static void ResetWithHost()
    {
        // A repeated call while the component lives does nothing, so Reset is not registered a
        // second time.
        if (instance.Live() != null)
            return;
        var holder = new SceneObject(nameof(GameStatics));
        holder.Persist();
        instance = holder.Add<GameStatics>();
        EngineHost.OnReset(Reset);
        App.BeforeQuit = SaveUnsent;
    }

    // Managers end while the scheduler and the other components that they unregister from still exist.
    protected override void OnQuit() => ServiceLocator.DisposeAll();

    /// <summary>Screens save some changes only when they close.</summary>
    private static IEnumerator<Wait> SaveUnsent()
    {
        // Both a client and a user are needed to save. The client is kept in a local, so that the
        // wait below watches the same one throughout.
        if (ClientManager.Instance?.Client is not { } client || ServiceLocator.Get<IUserProvider>()?.User == null)
            yield break;
        CombatGameManager.Instance?.SaveAutoControls();
        ServiceLocator.Get<MercenaryManager>()?.SaveUnsent();
        ServiceLocator.Get<PartyManager>()?.UpdateServerParties();
        ServiceLocator.Get<ICastleEditManager>()?.Save(null);
        // Holds the quit until the requests started by the saves above are no longer pending.
        yield return Wait.Until(() => client.GetPendingRequests().Length == 0);
    }

    private static void Reset()
    {
        ServiceLocator.Clear();
        GameEventsManager.ResetInstance();
        ObjectPoolManager.ResetInstance();
        MessengerInternal.Reset();
        NotificationsManager.ResetInstance();
        AssetManager.ResetStatics();
        BackButtonEventManager.ResetQuitEvents();
        GlobalCalloutsController.ResetStatics();
        ReplayKitOptions.ResetStatics();
        // With null, new threads take the system's culture again.
        CultureInfo.DefaultThreadCurrentCulture = null;
        LocalizationManager.ResetLocale();
        VimoBootParams.FTEEnabled = false;
        PretendedAppStore.Current = new();
        WindowsManager.MultiTouchEnabledDebugOverride = false;
    }
}
