using System.Collections.Concurrent;
using System.Security.Cryptography;
using Brask.Pellam;

namespace Brask.Server;

/// <summary>The game data and the files of content/server. All servers of a process share them, so they are never changed.</summary>
public sealed class ServerContent
{
    internal const string TablesFile = "gamedata.json.gzip";

    private static readonly ConcurrentDictionary<string, ServerContent> byFolder = [];

    private readonly ConcurrentDictionary<(string Name, Type Type), object> documents = [];
    private readonly Task<GamedataWrapper> reading;

    private ServerContent(string folder)
    {
        Folder = folder;
        WordLanguages = [.. Directory.GetFiles(Path.Combine(folder, "server"), "words.*.json").Select(file => Path.GetFileName(file).Split('.')[1])];
        PackedFiles = Directory.GetFiles(Path.Combine(folder, "../out/gamedata"), "*.json.gzip").ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
        byte[] tables = CompressionHelper.Decompress(PackedFiles[TablesFile]);
        reading = Task.Run(() => ServerJson.Read<GamedataWrapper>(CompressionHelper.BytesToString(tables)));
        TablesHash = Convert.ToHexStringLower(MD5.HashData(tables));
        byte[] everything = [.. PackedFiles.OrderBy(file => file.Key, StringComparer.Ordinal).SelectMany(file => file.Value)];
        Version = Convert.ToHexStringLower(MD5.HashData(everything))[..8];
    }

    /// <summary>Waits until they are read, which goes on while the server starts.</summary>
    public GamedataWrapper Tables => reading.GetAwaiter().GetResult();

    internal string Folder { get; }

    /// <summary>The game data and the languages as the client downloads them, by file name.</summary>
    internal Dictionary<string, byte[]> PackedFiles { get; }

    internal string TablesHash { get; }

    /// <summary>Those into which the words of made-up people are translated.</summary>
    internal IReadOnlyList<string> WordLanguages { get; }

    /// <summary>Changes with any table or text. It is part of their address, by which the client caches them.</summary>
    internal string Version { get; }

    /// <summary>Reads content/server/NAME.json, once. Use <see cref="ServerJson.Copy"/> before changing any of it.</summary>
    public T Read<T>(string name) where T : class =>
        (T)documents.GetOrAdd((name, typeof(T)), _ => ServerJson.Read<T>(File.ReadAllText(Path.Combine(Folder, "server", name + ".json"))));

    /// <summary>Reads content/server/words.LANGUAGE.json: translations by their English text. English itself, and languages without such a file, have none.</summary>
    /// <param name="language">As a client names it: it may be anything.</param>
    internal Dictionary<string, string> ReadWords(string language) =>
        WordLanguages.Contains(language) ? Read<Dictionary<string, string>>("words." + language) : [];

    internal static ServerContent Load(string? folder) => byFolder.GetOrAdd(Path.GetFullPath(folder ?? FindFolder()), path => new(path));

    private static string FindFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "server")))
                return Path.Combine(folder.FullName, "content");
        }
        throw new DirectoryNotFoundException($"There is no folder 'content' in '{AppContext.BaseDirectory}' or above it.");
    }
}
