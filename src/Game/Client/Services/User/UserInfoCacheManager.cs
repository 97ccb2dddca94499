using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Client.Service;

/// <summary>Other players' public profiles, by user id. The user service creates it; find it in the service locator.</summary>
public sealed class UserInfoCacheManager : CacheManager<UserInfo>
{
    // The lookups since the last request. A list of fifty senders must not cost fifty requests.
    private readonly Dictionary<string, GetHandler> waiting = [];

    public UserInfoCacheManager()
        : base(ttl: 60, cacheJitter: 10) => ServiceLocator.Register(this);

    protected override void Fetch(string key, GetHandler handler)
    {
        if (waiting.Count == 0)
            App.Post(FetchWaiting);
        waiting[key] = handler;
    }

    protected override void Fetch(List<string> keys, GetsHandler handler) =>
        ServiceLocator.Require<UserService>().GetUserInfo(keys, presence: true, (error, response) => handler(error, response?.UserInfo));

    private void FetchWaiting()
    {
        var handlers = waiting.ToArray();
        waiting.Clear();
        Get(handlers.Select(one => one.Key), new GetsHandler((error, profiles) =>
        {
            foreach (var (key, handler) in handlers)
                handler(error, profiles?.Find(profile => profile.Id == key));
        }));
    }
}
