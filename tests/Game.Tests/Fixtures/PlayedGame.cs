/*
 * Stands in for the running game: it answers the lookups that records and helpers make for tables,
 * texts, time and the player's stats. The constructor parses the given tables, registers this
 * object with ServiceLocator under five interfaces and installs its Context as
 * RecordContext.Default. Tests then fill the collections or move Now, and later lookups see the
 * change because nothing is copied. Dispose must follow, since the locator and the default context
 * are shared by the whole process.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Newtonsoft.Json;

namespace Brask.Tests;

/// <summary>A running game with its player. Records find in it what they ask for.</summary>
internal sealed class PlayedGame : IGamedataProvider, ILocalizationProvider, ILocalizationManager, ITimeProvider, IUserStatProvider,
    IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the context from before
    /// the game and Dispose can put it back.
    /// </summary>
    private readonly RecordContext outerContext = RecordContext.Default;

    public PlayedGame(string tables = "{}")
    {
        JsonConfig.Initialize();
        // Parsed without settings of its own, unlike Read, so JsonConfig.Initialize comes first.
        Gamedata = JsonConvert.DeserializeObject<GamedataWrapper>(tables);
        ServiceLocator.Register<IGamedataProvider>(this);
        ServiceLocator.Register<ILocalizationProvider>(this);
        ServiceLocator.Register<ILocalizationManager>(this);
        ServiceLocator.Register<ITimeProvider>(this);
        ServiceLocator.Register<IUserStatProvider>(this);
        RecordContext.Default = new Context(this);
    }

    public GamedataWrapper? Gamedata { get; }
    public Dictionary<string, string> Texts { get; } = [];
    /// <summary>
    /// Seconds since the Unix epoch. It stands still until a test sets it.
    /// </summary>
    public double Now { get; set; } = 1_700_000_000;
    public UserStat? UserStat { get; set; } = new();
    public List<UserMercenary> Heroes { get; } = [];
    public Dictionary<string, Talisman> Talismans { get; } = [];
    public Dictionary<string, int> Items { get; } = [];
    public List<BaseMessage> HelpRequests { get; } = [];
    public HashSet<string> Achievements { get; } = [];
    public string Locale => "en";
    bool IGamedataProvider.Initialized => true;
    bool ILocalizationProvider.Initialized => true;
    bool IUserStatProvider.Initialized => true;

    /// <summary>Reads a record as the server sends it.</summary>
    public static T Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, JsonConfig.ServerRecords())!;

    public static string Write(object record) => JsonConvert.SerializeObject(record, JsonConfig.ServerRecords());

    public void Dispose()
    {
        ServiceLocator.Unregister<IGamedataProvider>(this);
        ServiceLocator.Unregister<ILocalizationProvider>(this);
        ServiceLocator.Unregister<ILocalizationManager>(this);
        ServiceLocator.Unregister<ITimeProvider>(this);
        ServiceLocator.Unregister<IUserStatProvider>(this);
        RecordContext.Default = outerContext;
    }

    /// <summary>
    /// An id without a text comes back unchanged, so tests need to add just the texts they check.
    /// </summary>
    public string Localize(string input) => Texts.GetValueOrDefault(input, input);

    public string Localize(string input, params object?[] args) => string.Format(Localize(input), args);

    public string GetCountryCode() => "NO";

    public string LocalizeOrdinal(int value) => $"{value}.";

    public double GetUTCTime() => Now;

    public DateTime GetUTCDateTime() => DateTime.UnixEpoch.AddSeconds(Now);

    public DateTime GetLocalTimeByUTCTimestamp(long utcTimestampSeconds) => DateTime.UnixEpoch.AddSeconds(utcTimestampSeconds);

    /// <summary>
    /// Throws, so a test that reaches it fails instead of passing on a made-up answer.
    /// </summary>
    void ITimeProvider.UpdateLocalWithServerTime(double ts) => throw new NotSupportedException();

    void IGamedataProvider.DownloadGamedata(Action? onComplete) => throw new NotSupportedException();

    private sealed class Context(PlayedGame game) : ClientRecordContext
    {
        public override UserMercenary? FindMercenary(string? id) => game.Heroes.Find(hero => hero.ID == id);

        /// <summary>
        /// Ids without a talisman are left out, so the result can be shorter than the list asked
        /// for; a null list gives null.
        /// </summary>
        public override List<Talisman>? FindTalismans(List<string>? ids) =>
            ids?.FindAll(game.Talismans.ContainsKey).ConvertAll(id => game.Talismans[id]);

        public override int GetItemQuantity(string id) => game.Items.GetValueOrDefault(id);

        public override BaseMessage? FindHelpMessage(string messageId) => game.HelpRequests.Find(message => message.MessageId == messageId);

        public override bool IsAchievementUnlocked(string id) => game.Achievements.Contains(id);
    }
}
