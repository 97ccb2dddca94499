namespace Brask.Server;

/// <summary>How a <see cref="GameServer"/> starts. The defaults suit a test: a free port and a database in memory.</summary>
public sealed record ServerOptions
{
    /// <summary>The port that the game prefers.</summary>
    public const int DefaultPort = 3000;

    /// <summary>0 picks any free port.</summary>
    public int Port { get; init; }

    /// <summary>
    /// The address that clients are told for everything else once they have found the server: that of a reverse proxy, which
    /// brings HTTPS. Null: where the server listens, which is always on loopback.
    /// </summary>
    public string? PublicAddress { get; init; }

    /// <summary>The next free one, if possible.</summary>
    public bool UseFreePortIfTaken { get; init; }

    /// <summary>The folder of the database file. Null keeps the database in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Null looks for the folder "content" beside the program and above it.</summary>
    public string? ContentFolder { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>With a seed, drops and odds are the same in every run.</summary>
    public int? Seed { get; init; }

    /// <summary>What a player has at the first sign-in.</summary>
    public PlayerPreset NewPlayers { get; init; } = PlayerPreset.New;

    /// <summary>
    /// In which language made-up clans get their short names when the database is made: "de". As a clan's id, the short name
    /// is the same for everybody. All else is read in the reader's language.
    /// </summary>
    public string Language { get; init; } = "en";

    /// <summary>Real time, whatever the <see cref="Clock"/>: a test that skips a day must not lose its sockets.</summary>
    public TimeSpan PingInterval { get; init; } = TimeSpan.FromSeconds(25);

    public TimeSpan PingTimeout { get; init; } = TimeSpan.FromSeconds(20);

    /// <summary>The longest HTTP body or socket message without a replay.</summary>
    public int MaxRequestBytes { get; init; } = 64 << 10;

    /// <summary>The longest one with a replay, which holds a command for each tick in which the player steers.</summary>
    public int MaxReplayBytes { get; init; } = 8 << 20;

    /// <summary>The characters that may wait for a client to read them. With more, its connection is cut.</summary>
    public int MaxUnsentLength { get; init; } = 8 << 20;

    /// <summary>What all clients together may leave unread, or have sent without an answer yet. Who holds most is cut.</summary>
    public int MaxClientMemory { get; init; } = 64 << 20;

    /// <summary>With more, the oldest of the player who has most are cut.</summary>
    public int MaxConnections { get; init; } = FindMaxConnections();

    /// <summary>
    /// Strangers can reach it: new players come one after the other, and a battle that ended sooner than anybody could have
    /// fought it is refused.
    /// </summary>
    public bool IsPublic { get; init; }

    public Action<string>? Log { get; init; }

    /// <summary>Hears of exceptions in handlers, which are always bugs.</summary>
    public Action<string> OnError { get; init; } = Console.Error.WriteLine;

    /// <returns>Half as many as the system allows files, since the server needs some hundred itself. Ten thousand are enough for anybody.</returns>
    private static int FindMaxConnections()
    {
        const string limits = "/proc/self/limits", name = "Max open files";
        string? row = File.Exists(limits) ? File.ReadLines(limits).FirstOrDefault(row => row.StartsWith(name, StringComparison.Ordinal)) : null;
        // On macOS .NET allows itself 10,240, and Windows has no such limit.
        int maxFiles = int.TryParse(row?[name.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)[0], out int found) ? found : 10_000;
        return Math.Min(maxFiles / 2, 10_000);
    }
}
