using System.Globalization;

namespace Brask.Server;

/// <summary>The player's name and statistics, and other players' profiles.</summary>
public sealed class UserFeature : ServerFeature
{
    private const int MaxSearchResults = 50;
    /// <summary>More than any screen shows. Each takes a third of a millisecond, in which everybody waits.</summary>
    private const int MaxProfiles = 150;
    /// <summary>Each name is remembered for good, so that nobody gets the one that another player has given up.</summary>
    private const int MaxNamesPerDay = 20;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user/stat", (PlayerCall call) => call.Include(EnvelopeParts.Stat));
        routes.Add("/user/set-nickname", SetNickname);
        routes.Add("/user/UserProfile", GetProfile, storeAnswer: false);
        routes.Add("/user/UserInfo", GetProfiles, storeAnswer: false);
        routes.Add("/user/search", Search, storeAnswer: false);
        routes.Add("/user/attribution", SetAttribution);
        routes.Add("/user/pvpInfo", (PlayerCall _) => new GetPVPSeasonInfoResponse { SeasonInfo = new() });
    }

    /// <summary>Spending nothing stores the time that the energies now count with.</summary>
    public override void LimitTimes(Player player)
    {
        player.Stat.SetPVE(player.Stat.PVE.Add(0));
        player.Stat.SetPVP(player.Stat.PVP.Add(0));
    }

    private static User SetNickname(PlayerCall call, string nickname)
    {
        var (user, constants) = (call.Player.User, call.Tables.Constants);
        string name = Names.Check(nickname, constants.GetUsernameMinLength(), constants.GetUsernameMaxLength(), constants.GetUsernameRegexExpression());
        if (name != User.GetDisplayName(user.Nickname))
        {
            CountNewName(call);
            user.Nickname = Nicknames.WithCode(call, name);
            Clan.Of(call.Player)?.PushChange(renamed: call.Player);
        }
        return user;
    }

    private static void CountNewName(PlayerCall call)
    {
        var names = call.Player.State<NewNames>();
        if (names.Day != call.Now.Date)
            (names.Day, names.Count) = (call.Now.Date, 0);
        Refusal.Unless(++names.Count <= MaxNamesPerDay, "ID_ERROR_TOO_MANY_NAMES");
    }

    private static UserProfileResponse GetProfile(PlayerCall call, string userId, bool gameStats = false)
    {
        var player = call.GetPlayer(userId);
        if (gameStats)
            SimulatedSieges.CatchUpOwnAttacks(player);
        return new() { UserInfo = player.CreateProfile(gameStats) };
    }

    /// <summary>Unknown ids are left out, and so are too many.</summary>
    private static UserInfoResponse GetProfiles(PlayerCall call, List<string?> ids) =>
        new() { UserInfo = call.Store.ReadOnly(() => ids.Distinct().Take(MaxProfiles).Select(call.FindPlayer).OfType<Player>().Select(player => player.CreateProfile())) };

    private static SearchUserResponse Search(PlayerCall call, [Body] SearchUserQuery query)
    {
        var found = call.Summaries().Where(player => player.Id != call.Player.Id
            && call.Say(player.Nickname).Contains(query.NickName ?? "", StringComparison.OrdinalIgnoreCase)
            && player.Level >= query.MinLevel
            && (query.AlreadyInGuild || player.ClanId == ""));
        return new() { Users = call.Store.ReadOnly(() => found.Take(MaxSearchResults).Select(player => ToSearchResult(call.GetPlayer(player.Id)))) };
    }

    private static SearchedUser ToSearchResult(Player player) => new()
    {
        Nickname = player.User.Nickname!,
        Trophies = player.Stat.Influences.ToString(CultureInfo.InvariantCulture),
        Guild = player.Stat.GuildName,
        Level = player.Stat.Level,
        Icon = player.Stat.PartyInfo.FirstOrDefault()?.GID ?? "",
        League = player.Stat.League,
    };

    // The client reads this result as a record with a result of its own.
    private static object SetAttribution(PlayerCall call, string? attribution)
    {
        call.Log($"Attribution of player {call.Player.Id}: {attribution}");
        return new { result = true };
    }

    private sealed class NewNames
    {
        public DateTime Day { get; set; }
        public int Count { get; set; }
    }
}
