using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>The newer form of <see cref="Friend"/>, which answers with a reply.</summary>
public sealed class RenewFriend
{
    /// <inheritdoc cref="Friend.GetPlayzorvFriends"/>
    public void GetPlayzorvFriends(int pageIndex, int pageSize, ZorvCallback? callback) =>
        Friend.RequestFriends(pageIndex, pageSize, ZorvHttp.ReplyTo<ReplyGetPlayzorvFriends>(callback));
}
