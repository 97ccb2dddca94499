/*
 * Signs the player in and loads what the session needs, in a fixed order. Launch shows the splash,
 * connects and signs in, downloads game data and texts, and only then sets up the player. Render
 * profiles are fetched alongside that set-up and joined before the step ends. Failures end in a
 * wait for the restart or for the fatal error to clear.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask;

/// <summary>It has no time-outs or retries of its own: the connection turns failures into a fatal error, and that into a restart.</summary>
public sealed partial class VimoOnlineServices : IOnlineServices
{
    private const float StartDelaySeconds = 0.5f;

    private static ClientManager Connection => ClientManager.Instance!;

    public static IEnumerator<Wait> ConnectAndSignIn()
    {
        Connection.Connect();
        yield return Wait.Until(static () => Connection.IsConnected);
        // A battle result left from earlier is delivered before the login, so that the player's
        // state, fetched later, can include it.
        yield return BootWait.ForCallback(static done => BattleService.DeliverUnsentResult(Connection.UserManager.GetAccessToken(), done));
        var login = ServiceLocator.Require<LoginManager>();
        login.Login();
        yield return Wait.Until(() => login.LoginFlowComplete);
    }

    /// <summary>Fills the managers with the player's state, and starts the calls that keep it fresh.</summary>
    public static IEnumerator<Wait> SetUpPlayer()
    {
        var users = Connection.UserManager;
        bool answered = false;
        users.SetUpClientServerCall(() => answered = true);
        yield return Wait.Until(() => answered);
        // The callback says only that the call has ended; IsSetUp says whether it worked.
        if (!users.IsSetUp)
        {
            // An error that is already active is kept, and the player doesn't get a second, more
            // general one.
            if (!ClientErrorManager.FatalErrorActive)
                ClientErrorManager.HandleFatalError("ID_ERROR_PROCESSING_REQUEST");
            yield return BootWait.ForRestart;
        }
        users.BackgroundServerCalls();
        users.TrackFirstInstall();
        Connection.StartHeartbeatCoroutine();
    }

    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        // In real time: the restart may come from a paused battle.
        yield return Wait.RealSeconds(StartDelaySeconds);
        // The question appears only while no sign-in method is stored.
        if (!Prefs.Has(LoginMethodController.METHOD_KEY))
        {
            // Whoever switches the player while the book opens has stopped what would have lit the screen again.
            WindowsManager.FadeIn(null);
            yield return Wait.For(LoginMethodController.Ask(UILayer.POPUP));
        }
        yield return Wait.For(SetupSplash());
        yield return Wait.For(ConnectAndSignIn());
        yield return BootWait.ForCallback(ServiceLocator.Require<IGamedataProvider>().DownloadGamedata);
        yield return BootWait.ForCallback(ServiceLocator.Require<LocalizationManager>().DownloadLocdata);
        if (Connection.UserManager.User?.Id is not { } userId)
        {
            // Without a user id nothing below can run, so the step stays here until the restart.
            // The yield break also assures the compiler that userId is set afterwards.
            yield return BootWait.ForRestart;
            yield break;
        }
        StartAdvertising(userId);
        // Runs on the boot object beside SetUpPlayer and is awaited further down, so the two waits
        // overlap.
        var profiles = manager.Get<VimoBoot>()!.Run(FetchRenderProfiles());
        yield return Wait.For(SetUpPlayer());
        yield return Wait.For(Connection.AreAllSubsystemsReady());
        // An error raised during the set-up stops the boot here, so the game doesn't start beneath
        // its alert.
        while (ClientErrorManager.FatalErrorActive)
            yield return Wait.Frame;
        yield return Wait.For(profiles);
        CrashReporter.SetUserIdentifier(userId);
        if (_hasSplash)
            yield return Wait.For(StopSplash());
    }

    private static void StartAdvertising(string userId)
    {
        MarketingServiceWrapper.StartMarketingService(userId);
        // The id is set before Init, so that it is known when the ads start up.
        RewardedAdsManager.Instance.SetUserId(userId);
        RewardedAdsManager.Instance.Init();
    }

    public static IEnumerator<Wait> FetchRenderProfiles()
    {
        var profiles = RenderProfileManager.Instance!;
        // The answers come through callbacks, which may arrive after the calls themselves have
        // ended. The loop below therefore waits for both flags.
        bool foundMainProfile = false, foundAllProfiles = false;
        yield return Wait.For(profiles.GetActiveProfile(() => foundMainProfile = true));
        yield return Wait.For(profiles.GetAllProfiles(() => foundAllProfiles = true));
        while (!foundMainProfile || !foundAllProfiles)
            yield return Wait.Frame;
    }
}
