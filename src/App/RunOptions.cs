using System.Globalization;
using Brask.Pellam;
using Brask.Sarvik.DevTools;
using Brask.Server;

namespace Brask.Sarvik.App;

/// <summary>The switches of the game and of <c>--server</c>.</summary>
/// <param name="DataFolder">Holds settings, downloads and the server's database. Null: the user's own folder.</param>
/// <param name="ServerAddress">A server that runs already. Null: the game starts its own.</param>
/// <param name="PublicAddress">Where clients reach <c>--server</c>, if that isn't where it listens.</param>
/// <param name="NewPlayers">What the own server gives to new players.</param>
public sealed record RunOptions(
    string? DataFolder = null, string? ServerAddress = null, string? PublicAddress = null, int? Port = null, PlayerPreset NewPlayers = PlayerPreset.New)
{
    public const string ProgramName = "Sarvik";

    /// <summary>What a proxy before that server asks for: NAME:PASSWORD. Empty if the player gave none.</summary>
    public string ServerLogin { get; private init; } = "";

    public string ServerFolder => Path.Combine(RootFolder, "server");

    public string CacheFolder => Path.Combine(RootFolder, "cache");

    /// <summary>Holds all of the others.</summary>
    public string RootFolder =>
        DataFolder ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), ProgramName);

    public static RunOptions Parse(IReadOnlyCollection<string> args)
    {
        if (args.Contains("--connect") && args.Contains("--player"))
            throw new CommandException("A new player's kind is chosen by the server: give --player to that one.");
        return args.Chunk(2).Aggregate(new RunOptions(), Read);
    }

    private static RunOptions Read(RunOptions options, string[] pair) => pair switch
    {
        ["--data", { Length: > 0 } folder] => options with { DataFolder = Path.GetFullPath(folder) },
        ["--connect", var address] => options with { ServerAddress = ParseAddress(address), ServerLogin = SplitLogin(address).Login },
        ["--address", var address] => options with { PublicAddress = ParseAddress(address) },
        ["--port", var port] => options with { Port = ParsePort(port) },
        ["--player", var preset] => options with { NewPlayers = ParsePreset(preset) },
        // Not the rest, which may hold a password.
        _ => throw new CommandException($"Can't read '{pair[0]}'. --help lists the options."),
    };

    private static int ParsePort(string text) => ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort port)
        ? port
        : throw new CommandException($"'{text}' is not a port: write a number up to {ushort.MaxValue}.");

    private static PlayerPreset ParsePreset(string text) => Enum.TryParse(text, ignoreCase: true, out PlayerPreset preset) && Enum.IsDefined(preset)
        ? preset
        : throw new CommandException($"There is no kind of player '{text}', but {string.Join(", ", Enum.GetNames<PlayerPreset>())}.");

    /// <summary>Without a scheme, HTTP on this machine and HTTPS elsewhere.</summary>
    private static string ParseAddress(string text)
    {
        string address = SplitLogin(text).Address;
        string[] candidates = address.Contains("://") ? [address] : ["http://" + address, "https://" + address];
        return Array.Find(candidates, ServiceAddress.IsSafe) is { } safe
            ? ServiceAddress.GetServer(new(safe))
            : throw new CommandException($"'{address}' is not the address of a server: write https://HOST, or http://127.0.0.1:3000 for one on this machine.");
    }

    /// <summary>Everything up to the last @, since players write passwords as they are.</summary>
    private static (string Login, string Address) SplitLogin(string text)
    {
        int start = text.IndexOf("://", StringComparison.Ordinal) is >= 0 and var scheme ? scheme + "://".Length : 0;
        int end = text.LastIndexOf('@');
        return end < start ? ("", text) : (text[start..end], text[..start] + text[(end + 1)..]);
    }
}
