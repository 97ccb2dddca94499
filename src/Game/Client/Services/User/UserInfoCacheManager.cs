using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Client.Service;

/// <summary>Other players' public profiles, by user id. The user service creates it; find it in the service locator.</summary>
public sealed class UserInfoCacheManager : CacheManager<UserInfo>
{
    public UserInfoCacheManager()
        : base(ttl: 60, cacheJitter: 10) => ServiceLocator.Register(this);

    protected override void Fetch(string key, GetHandler handler) =>
        Fetch([key], (error, profiles) => handler(error, profiles?.FirstOrDefault()));

    protected override void Fetch(List<string> keys, GetsHandler handler) =>
        ServiceLocator.Require<UserService>().GetUserInfo(keys, presence: true, (error, response) => handler(error, response?.UserInfo));
}
