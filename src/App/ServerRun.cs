using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Brask.Sarvik.DevTools;
using Brask.Server;

namespace Brask.Sarvik.App;

/// <summary>The local game server, alone or beside the game.</summary>
public static class ServerRun
{
    /// <summary>Beside the saved game: the addresses of the server that was started on it last.</summary>
    private const string AddressFile = "addresses";

    /// <summary><c>--server</c>: prints the address and serves until the program is interrupted.</summary>
    public static void RunAlone(RunOptions options)
    {
        if (options.ServerAddress != null)
            throw new CommandException("--connect is for the game, not for --server.");
        using var stop = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        using ServerLog log = new(Console.Out), errors = new(Console.Error);
        using var server = Start(options, isPublic: true, log, errors);
        Console.WriteLine(server.Address);
        stop.Wait();

        void Stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            stop.Set();
        }
    }

    /// <summary>A port that the player asked for, or that a proxy leads to, is not swapped for a free one.</summary>
    public static GameServer Start(RunOptions options, bool isPublic = false, ServerLog? log = null, ServerLog? errors = null)
    {
        try
        {
            var server = GameServer.Start(new()
            {
                PublicAddress = options.PublicAddress,
                Port = options.Port ?? ServerOptions.DefaultPort,
                UseFreePortIfTaken = options.Port == null && options.PublicAddress == null,
                DataFolder = options.ServerFolder,
                NewPlayers = options.NewPlayers,
                Language = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName,
                IsPublic = isPublic,
                Log = log == null ? null : log.Write,
                OnError = errors == null ? Console.Error.WriteLine : errors.Write,
            });
            File.WriteAllLines(GetAddressFile(options), [server.Address, options.PublicAddress ?? server.Address]);
            return server;
        }
        catch (Exception failure) when (failure is DatabaseException or IOException or SocketException)
        {
            throw new CommandException($"The game server can't start. {failure.Message}", failure);
        }
    }

    /// <returns>Whether the address to which the game connects is that of a server on the player's own saved game.</returns>
    public static bool IsOwn(RunOptions options) => GameServer.IsRunning(options.ServerFolder)
        && File.Exists(GetAddressFile(options)) && File.ReadLines(GetAddressFile(options)).Contains(options.ServerAddress);

    private static string GetAddressFile(RunOptions options) => Path.Combine(options.ServerFolder, AddressFile);
}
