using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

/// <summary>The player's Facebook friends, and the dialog that invites them.</summary>
public sealed class ZorvFacebookFriend : SdkSingleton<ZorvFacebookFriend>
{
    /// <param name="pageIndex">Counts from 1.</param>
    public void GetFacebookFriends(int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var request = Request<ReplyGetFacebookFriends>(ErrorDomain.GET_FACEBOOK_FRIENDS, callback);
        request.Param(pageIndex).GreaterThan(0);
        request.Param(pageSize).GreaterThan(0);
        SendParams(request, "getFacebookFriends");
    }

    public void ShowFacebookFriendsForInvitation(ZorvCallback? callback) => ShowFacebookFriendsForInvitation(FriendsFilter.None, callback);

    public void ShowFacebookFriendsForInvitation(FriendsFilter filter, ZorvCallback? callback)
    {
        var request = Request<ReplyShowFacebookFriendsForInvitation>(ErrorDomain.SHOW_FACEBOOK_FRIENDS_FOR_INVITATION, callback);
        request.Param("filter", filter.ToString());
        SendParams(request, "showFacebookFriendsForInvitation");
    }
}
