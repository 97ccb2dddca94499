using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The player's clan and its feed.</summary>
public sealed class GuildManager : IGuildManager
{
    public Guild? CurrentGuild { get; private set; }

    public BaseMessage? GetOwnGuildHelpMessage(string messageId) => null;

    public void Reset() => CurrentGuild = null;

    public void UpdateGuild(Guild? guild) => CurrentGuild = guild;

    public void GetUserGuildInfo(Action<ResponseError?, object?>? callback) => callback?.Invoke(null, null);

    public void SyncGuild(Action<ResponseError?>? callback) => ServiceLocator.Require<UserService>().GetUserStat(callback);

    public void AddGuildFeedItems(List<GuildFeedItem> items)
    {
    }

    public void HandleGuildFeedItem(GuildFeedItem item)
    {
    }

    public void RemoveGuildFeedItem(GuildFeedItem item)
    {
    }

    public void OnFeedLocalUserKicked() => SyncGuild(null);
}
