using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The player's friends on the platform.</summary>
public sealed class ZorvFriend : SdkSingleton<ZorvFriend>
{
    /// <param name="pageIndex">Counts from 1.</param>
    /// <param name="pageSize">At most 100.</param>
    public void GetPlayzorvFriends(int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var request = Request<ReplyGetPlayzorvFriends>(ErrorDomain.GET_PLAYZORV_FRIENDS, callback);
        request.Param(pageIndex).Range(1, int.MaxValue);
        request.Param(pageSize).Range(1, 100);
        SendParams(request, "getPlayzorvFriends");
    }
}
