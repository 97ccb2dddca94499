using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

// The members' public profiles, and the support heroes that they lend.
public sealed partial class GuildManager
{
    private const string BotPrefix = "bot_";

    public void GetGuildUsersInfo(Guild guild, Action<ResponseError?, List<UserInfo>?>? callback) => GetGuildFeedUsersInfo([.. guild.Users.Keys], callback);

    public void GetGuildFeedUsersInfo(List<string> userIds, Action<ResponseError?, List<UserInfo>?>? callback) =>
        UserInfos.Get(userIds.AsEnumerable(), (error, infos) =>
        {
            var result = Succeeded(error) ? infos : null;
            callback?.Invoke(error, result);
        });

    public void GetGuildFeedUsersInfo(List<string> userIds, Action<ResponseError?, Dictionary<string, UserInfo>?>? callback) =>
        GetGuildFeedUsersInfo(userIds, (ResponseError? error, List<UserInfo>? infos) => callback?.Invoke(error, infos?.ToDictionary(info => info.Id)));

    /// <param name="callback">Gets 0 without a clan and after a failure.</param>
    public void GetOnlineGuildMemberCount(Action<int> callback) =>
        GetGuildUsersInfo(CurrentGuild ?? new(), (_, infos) => callback(infos?.Count(info => info.Online) ?? 0));

    /// <summary>Fetches the profile of a member who has changed, then tells the screens.</summary>
    public void RefreshMember(string userId, bool updateUserStat = false)
    {
        UserInfos.Expire(userId);
        OnFeedGuildMemberUpdated(updateUserStat);
    }

    /// <summary>Fetches the profiles that a change has expired, then tells the screens.</summary>
    public void OnFeedGuildMemberUpdated(bool updateUserStat)
    {
        GetGuildUsersInfo(CurrentGuild ?? new(), (_, _) =>
        {
            if (updateUserStat)
                Users.GetUserStat(_ => Announce());
            else
                Announce();
        });

        static void Announce()
        {
            Broadcast(ON_GUILD_MEMBERS_UPDATE);
            OnFeedUpdated();
        }
    }

    /// <param name="callback">Gets the clan mates' leaders, then the bots. After a failure it gets only the bots.</param>
    public void GetSupportMercenaries(Action<List<SupportMercenaryInfo>> callback)
    {
        var ids = (ServiceLocator.Require<MercenaryManager>().SupportIds ?? []).ToLookup(IsBot);
        var (playerIds, botIds) = (ids[false].ToList(), ids[true]);
        var table = ServiceLocator.Require<IGamedataProvider>().Gamedata?.SupportMercenary;
        var bots = botIds.Select(id => table?.FindByPK(id)).OfType<SupportMercenaryData>().Select(DescribeBot);
        UserInfos.Get(playerIds.AsEnumerable(), (_, infos) =>
        {
            var lenders = (infos ?? []).Where(info => info.PartyInfo.Count > 0).OrderBy(info => playerIds.IndexOf(info.Id));
            callback([.. lenders.Select(info => new SupportMercenaryInfo(info.Id, info.Nickname, info.PartyInfo[0])), .. bots]);
        });
    }

    /// <summary>Whether a support hero is lent by the game itself, for want of clan mates.</summary>
    public static bool IsBot(string supportId) => supportId.StartsWith(BotPrefix, StringComparison.Ordinal);

    private static SupportMercenaryInfo DescribeBot(SupportMercenaryData bot)
    {
        var hero = new UserMercenary { GID = bot.MercenaryId, EvoId = $"evo_{bot.Evo}", Level = bot.Level, Rarity = bot.Rarity };
        return new(bot.Id, "Bot", new() { GID = hero.GID, Evo = hero.EvoId, Level = hero.Level, Rarity = hero.Rarity, Might = MightUtility.GetMight(hero, []) });
    }
}
