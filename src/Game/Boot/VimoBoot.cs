using Brask.Client;
using Brask.Pellam.Services;
using Engine;
using static Brask.Pellam.Services.ServiceLocator;

namespace Brask;

/// <summary>
/// Starts the game. The set-up half of its chain runs once; the game half runs after it, and again after every fatal error.
/// </summary>
public sealed class VimoBoot : Component
{
    /// <summary>The first scene. Its boot object gets this component when the first screen hands over.</summary>
    public const string SCENE = "sc_cor_boot";

    /// <summary>Raised with the interface of each step that has ended.</summary>
    public static event Action<Type>? StepEnded;

    /// <summary>Runs the game half. An earlier run ends here, together with the downloads that it has started.</summary>
    public void StartGame()
    {
        StopAllSteps();
        Run(_startGame());
    }

    protected override void OnStart()
    {
        BraskBootParams.MarkLaunched();
        Object.Persist();
        Object.Add<CrashHooks>();
        Register(this);
        RegisterServices();
        CrashReporter.SetKey("Build Type", "Release");
        Run(LaunchSetup());
    }

    private static void RegisterServices()
    {
        Register<ICoreBootService>(new BraskCoreBootService());
        Register<IPlatformBootService>(new AndroidBootService());
        Register<IGameBootService>(new VimoGameBootService());
        Register<IGameInitService>(new VimoGameInitService());
        Register<IGameDLCService>(new VimoGameDLCService());
        Register<IGameStartService>(new VimoGameStartService());
        Register<IOnlineServices>(new VimoOnlineServices());
    }

    private IEnumerator<Wait> LaunchSetup()
    {
        yield return Wait.For(Launch<ICoreBootService>());
        yield return Wait.For(Launch<IPlatformBootService>());
        yield return Wait.For(Launch<IGameBootService>());
        ClientManager.Instance!.RestartRequested += StartGame;
        Run(_startGame());
    }

    private IEnumerator<Wait> _startGame()
    {
        yield return Wait.For(Launch<IGameInitService>());
        yield return Wait.For(Launch<IOnlineServices>());
        yield return Wait.For(Launch<IGameDLCService>());
        yield return Wait.For(Launch<IGameStartService>());
    }

    private IEnumerator<Wait> Launch<TService>() where TService : class, IBootService
    {
        while (ClientErrorManager.FatalErrorActive)
            yield return Wait.Frame;
        yield return Wait.For(ServiceLocator.Require<TService>().Launch(Object));
        StepEnded?.Invoke(typeof(TService));
    }
}
