using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A player's stored state inside one transaction. Each record is loaded when first used and saved if it changed.</summary>
public sealed partial class Player
{
    internal Player(ServerCall call, string id) => (Call, Id) = (call, id);

    public string Id { get; }

    /// <summary>The transaction's time, tables and other players.</summary>
    public ServerCall Call { get; }

    public User User => State<User>();
    public UserStat Stat => State<UserStat>();
    public UserSettings Settings => State<UserSettings>();
    public Inventory Inventory => State<Inventory>();
    public UserParties Parties => State<UserParties>();
    public Castle Castle => State<Castle>();

    /// <summary>The achievements that count as requirements, of castle slots for example.</summary>
    public HashSet<string> UnlockedAchievements => State<UnlockedAchievementIds>();

    /// <summary>The row that a made-up player was made from; null for a real one.</summary>
    public MadeUpPlayer? MadeUp => Call.Store.Find<MadeUpPlayer>(Id);

    public bool IsMadeUp => MadeUp != null;

    private GamedataWrapper Tables => Call.Tables;

    /// <summary>The player's document of this class, new if he has none. A feature keeps its state in classes of its own.</summary>
    public T State<T>() where T : class, new() => Call.Store.GetOrAdd<T>(Id);

    /// <summary>Tells all features what the player did.</summary>
    /// <param name="facts">What conditions may ask for: <c>new { mode = "campaign", won = true }</c>.</param>
    public void Report(string type, object? facts = null, int amount = 1)
    {
        var activity = new PlayerActivity(type, facts == null ? [] : (JObject)ServerJson.ToToken(facts), amount);
        using var scope = UseAsRecordOwner();
        foreach (var feature in Call.Features)
            feature.OnActivity(this, activity);
    }

    /// <summary>Makes shared helpers, such as <c>MightUtility</c>, see this player's records. In a request they see the caller's.</summary>
    public RecordContext.Scope UseAsRecordOwner() => RecordContext.Use(new ServerRecordContext(Call, this));

    /// <summary>What other players may know of this one.</summary>
    public UserInfo CreateProfile(bool withGameStats = false)
    {
        var profile = UserInfo.Create(User, Stat, Castle.CastleName);
        profile.Online = Call.IsOnline(Id);
        if (withGameStats)
            profile.UserGameStats = new() { MercenaryCount = Heroes.Count(hero => hero.GetGameData() is { IsIdol: false }), ColiseumWinStreak = Stat.ColiseumHighestWinStreak };
        foreach (var feature in Call.Features)
            feature.AddToProfile(this, profile);
        return profile;
    }

    private sealed class UnlockedAchievementIds : HashSet<string>;
}
