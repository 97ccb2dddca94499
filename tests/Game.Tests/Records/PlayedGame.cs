/*
 * Plays the part of the running game for record tests: one object implements the services that
 * records look up and registers itself for each in the ServiceLocator. A test fills the public
 * collections and the clock, then calls a record, whose lookups come back to the methods here.
 * Read and Write share the server's JSON settings, so records pass through the same mapping in
 * both directions. The registrations last until Dispose, so the test that creates a game must
 * dispose it.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Newtonsoft.Json;

namespace Brask.Tests.Model;

/// <summary>A running game with its player. Records find in it what they ask for.</summary>
internal sealed class PlayedGame : IGamedataProvider, ILocalizationProvider, ILocalizationManager, ITimeProvider, IUserStatProvider,
    IMercenaryManager, ITalismanManager, IInventoryManager, IGuildManager, IAchievementProvider, IDisposable
{
    public PlayedGame(string tables = "{}")
    {
        // Must come first: the tables are read on the next line without settings of their own, so
        // they depend on the JsonConvert defaults in force by then.
        JsonConfig.Initialize();
        Gamedata = JsonConvert.DeserializeObject<GamedataWrapper>(tables);
        // Registration follows the loading of the tables, so a lookup cannot find this provider
        // before Gamedata is set. A service added here needs its counterpart in Dispose.
        ServiceLocator.Register<IGamedataProvider>(this);
        ServiceLocator.Register<ILocalizationProvider>(this);
        ServiceLocator.Register<ILocalizationManager>(this);
        ServiceLocator.Register<ITimeProvider>(this);
        ServiceLocator.Register<IUserStatProvider>(this);
        ServiceLocator.Register<IMercenaryManager>(this);
        ServiceLocator.Register<ITalismanManager>(this);
        ServiceLocator.Register<IInventoryManager>(this);
        ServiceLocator.Register<IGuildManager>(this);
        ServiceLocator.Register<IAchievementProvider>(this);
    }

    public GamedataWrapper? Gamedata { get; }
    public Dictionary<string, string> Texts { get; } = [];
    /// <summary>
    /// Unix time in seconds. The clock stands still until a test moves it, which keeps expected
    /// times exact.
    /// </summary>
    public double Now { get; set; } = 1_700_000_000;
    public UserStat? UserStat { get; set; } = new();
    public List<UserMercenary> Heroes { get; } = [];
    public Dictionary<string, Talisman> Talismans { get; } = [];
    public Dictionary<string, int> Items { get; } = [];
    public Guild? CurrentGuild { get; set; }
    public List<BaseMessage> HelpRequests { get; } = [];
    public HashSet<string> Achievements { get; } = [];
    public string Locale => "en";
    /// <summary>
    /// Three interfaces ask for a property of this name, so each is implemented explicitly.
    /// </summary>
    bool IGamedataProvider.Initialized => true;
    bool ILocalizationProvider.Initialized => true;
    bool IUserStatProvider.Initialized => true;

    /// <summary>Reads a record as the server sends it.</summary>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, JsonConfig.ServerRecords())!;

    public static string Write(object record) => JsonConvert.SerializeObject(record, JsonConfig.ServerRecords());

    public void Dispose()
    {
        // Passes this instance for each interface registered in the constructor; one left out
        // would keep the finished game reachable for later tests.
        ServiceLocator.Unregister<IGamedataProvider>(this);
        ServiceLocator.Unregister<ILocalizationProvider>(this);
        ServiceLocator.Unregister<ILocalizationManager>(this);
        ServiceLocator.Unregister<ITimeProvider>(this);
        ServiceLocator.Unregister<IUserStatProvider>(this);
        ServiceLocator.Unregister<IMercenaryManager>(this);
        ServiceLocator.Unregister<ITalismanManager>(this);
        ServiceLocator.Unregister<IInventoryManager>(this);
        ServiceLocator.Unregister<IGuildManager>(this);
        ServiceLocator.Unregister<IAchievementProvider>(this);
    }

    /// <summary>
    /// A key without a text comes back unchanged, so a test can expect "ID_GOLD" without adding a
    /// translation.
    /// </summary>
    public string Localize(string input) => Texts.GetValueOrDefault(input, input);

    /// <summary>
    /// The looked-up text is the format: "Sword {0}" with 3 gives "Sword 3". A key without
    /// placeholders ignores the arguments.
    /// </summary>
    public string Localize(string input, params object?[] args) => string.Format(Localize(input), args);

    public string GetCountryCode() => "NO";

    public string LocalizeOrdinal(int value) => $"{value}.";

    public double GetUTCTime() => Now;

    public DateTime GetUTCDateTime() => DateTime.UnixEpoch.AddSeconds(Now);

    public UserMercenary? GetUserMercenaryById(string? id) => Heroes.Find(hero => hero.ID == id);

    /// <summary>
    /// Ids without a talisman, such as the empty string of a free slot, are dropped; the rest keep
    /// their order. A null list gives null, not an empty list.
    /// </summary>
    public List<Talisman>? GetTalismansByIds(List<string>? ids) =>
        ids?.FindAll(Talismans.ContainsKey).ConvertAll(id => Talismans[id]);

    public int GetQuantity(string id) => Items.GetValueOrDefault(id);

    public BaseMessage? GetOwnGuildHelpMessage(string messageId) => HelpRequests.Find(message => message.MessageId == messageId);

    public bool IsAchievementUnlocked(string id) => Achievements.Contains(id);

    /// <summary>
    /// Local time is taken to be UTC, so results do not depend on the time zone of the machine.
    /// </summary>
    public DateTime GetLocalTimeByUTCTimestamp(long utcTimestampSeconds) => DateTime.UnixEpoch.AddSeconds(utcTimestampSeconds);

    /// <summary>
    /// Throws so that a test which reaches this call fails instead of passing on a call that did
    /// nothing.
    /// </summary>
    void ITimeProvider.UpdateLocalWithServerTime(double ts) => throw new NotSupportedException();

    void IGamedataProvider.DownloadGamedata(Action? onComplete) => throw new NotSupportedException();
}
