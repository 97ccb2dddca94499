using System.Runtime;
using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Sarvik.DevTools;
using Brask.Server;
using Engine;
using ZorvSDK.StandIn;

namespace Brask.Sarvik.App;

/// <summary>Opens the game's window.</summary>
public static class GameRun
{
    /// <summary>The game, on a server of its own unless the options name another. The server ends with the window.</summary>
    /// <param name="beforeBoot">Runs in the open window.</param>
    /// <param name="boot">Replaces the first scene.</param>
    public static void Play(RunOptions options, Action? beforeBoot = null, Action? boot = null)
    {
        if (options.PublicAddress != null)
            throw new CommandException("--address is for --server, not for the game.");
        if (options.ServerAddress != null)
            ServerPassword.Set(options.ServerAddress, options.ServerLogin);
        var folder = PreparePlayerFolder(options);
        CompileInBackground(options.CacheFolder);

        // Both run while the window opens.
        Task.Run(GameContent.AddClasses);
        var starting = StartServer();
        try
        {
            Start(RunOptions.ProgramName, () => Engine.App.Run(Boot()), folder.Location);
        }
        finally
        {
            starting.GetAwaiter().GetResult()?.Dispose();
        }

        IEnumerator<Wait> Boot()
        {
            GameContent.Install();
            beforeBoot?.Invoke();
            // The window is painted, and can be closed, while the server is still starting.
            new SceneObject("Background").Add<Camera>().Background = Palette.Get("night");
            yield return Wait.Until(() => starting.IsCompleted);
            while (starting.IsFaulted)
            {
                yield return Wait.For(Explain(starting.Exception.InnerException!, options));
                starting = StartServer();
                yield return Wait.Until(() => starting.IsCompleted);
            }
            if (starting.Result?.Run(call => call.Store.Find<RestoredSave>("")) is { } restored)
            {
                yield return Wait.For(StartProblem.ShowRestored(restored.Time, options.ServerFolder));
                starting.Result.Run(call => call.Store.Remove<RestoredSave>(""));
            }
            // Another run of the game may have ended only just now.
            Prefs.Reload();
            if (folder.NewerSettings is { } settings)
                MachinePreferences.TakeFrom(settings);
            StandInDevice.SavedAccounts = starting.Result is { } own ? new SavedAccounts(own) : null;
            StandInDevice.EarlierIdentities = Device.GetDataFolder(folder.EarlierPlayer);
            ClientManager.ContentNetworkURI = ClientManager.Servers.LocalAddress = options.ServerAddress ?? starting.Result!.Address;
            if (boot == null)
                Scenes.Load(VimoBoot.SCENE);
            else
                boot();
        }

        Task<GameServer?> StartServer() => Task.Run(() => options.ServerAddress == null ? ServerRun.Start(options) : null);
    }

    public static void Start(string title, Action open, string? folder = null) => EngineHost.Run(new()
    {
        Title = title,
        Folder = folder,
        Start = () =>
        {
            EngineLog.Connect();
            open();
        },
    });

    private static PlayerFolder PreparePlayerFolder(RunOptions options)
    {
        // Whoever plays on his own saved game is the same player there, also if its server runs apart from the game.
        var folder = new PlayerFolder(options.RootFolder, ServerRun.IsOwn(options) ? null : options.ServerAddress);
        try
        {
            folder.Prepare();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The own server finds the same fault, and the window tells of it.
            if (options.ServerAddress != null)
                throw new CommandException($"The game can't use its folder '{options.RootFolder}'. {failure.Message}", failure);
        }
        return folder;
    }

    /// <summary>Ends when the player wants to try again.</summary>
    private static IEnumerator<Wait> Explain(Exception failure, RunOptions options) => failure.InnerException is DatabaseException saved
        ? StartProblem.Show(saved.TextId, options.ServerFolder)
        : StartProblem.Show("ID_ERROR_SERVER_NOT_STARTED", failure.InnerException?.Message ?? failure.Message);

    /// <summary>Lets the runtime record which methods this start needs, and compile those of the last start on a spare core.</summary>
    private static void CompileInBackground(string profileFolder)
    {
        ProfileOptimization.SetProfileRoot(profileFolder);
        ProfileOptimization.StartProfile("startup.jitprofile");
    }
}
