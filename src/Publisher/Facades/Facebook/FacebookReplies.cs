/*
 * Gives each Facebook operation a reply type of its own, for requests to name. Most take all their
 * fields from a base: FacebookTokenReply has the access token, and FacebookUserTokenReply adds the
 * user id. Three override LoadObjectFromJson, where reading by ReplyKey alone isn't enough: the
 * friends, the invitation and the share link.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

// The reply records of the Facebook facades.

public abstract class FacebookTokenReply : ReplyRecord
{
    [ReplyKey("facebook_access_token")] public string? FacebookAccessToken { get; set; }
}

public abstract class FacebookUserTokenReply : FacebookTokenReply
{
    [ReplyKey("facebook_user_id")] public string? FacebookUserId { get; set; }
}

public sealed class ReplyLoginViaFacebook : AccountReply;
public sealed class ReplyGetFacebookLoginState : LoginStateReply;
public sealed class ReplyGetFacebookAuthnToken : AuthnTokenReply;
public sealed class ReplyGetFacebookAccessToken : FacebookTokenReply;
public sealed class ReplyLinkFacebook : FacebookUserTokenReply;
public sealed class ReplyAddFacebookPublishPermissions : FacebookUserTokenReply;
/// <summary>
/// Like the three after it, declares no value of its own.
/// </summary>
public sealed class ReplyLogoutFacebook : ReplyRecord;
public sealed class ReplyRevokeFacebookAllPermissions : ReplyRecord;
public sealed class ReplyLogPurchase : ReplyRecord;
public sealed class ReplyLogEvent : ReplyRecord;

public sealed class ReplyLoginFacebook : FacebookTokenReply
{
    /// <summary>
    /// Reads the same key as the inherited FacebookAccessToken.
    /// </summary>
    [ReplyKey("facebook_access_token")] public string? AccessToken { get; set; }
}

public sealed class ReplyGetFacebookUserId : ReplyRecord
{
    [ReplyKey("facebook_user_id")] public string? FacebookUserId { get; set; }
}

public sealed class ReplyGetFacebookFriends : ReplyRecord
{
    [ReplyKey("total_count", ValueKind.IntOrText)] public int TotalCount { get; set; }
    /// <summary>
    /// Starts as an empty list: the answer {} leaves a count of 0 and no friends.
    /// </summary>
    [ReplyKey("game_friends")] public List<SocialFriend> GameFriends { get; set; } = [];

    /// <summary>Without a count the friends are not read either.</summary>
    public override IHttpMessageBody LoadObjectFromJson(JToken json) =>
        json.AsObject()["total_count"].OrNull() is null ? this : base.LoadObjectFromJson(json);
}

public sealed class ReplyShowFacebookFriendsForInvitation : ReplyRecord
{
    [ReplyKey("request_id", ValueKind.TextOrIgnored)] public string? RequestId { get; set; }

    /// <summary>The invited friends; null unless the answer lists them.</summary>
    public List<string>? To { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // The pattern fails for a missing, null or single value, and To then stays as it was. The
        // answer {"to":["7","8"]} gives the two texts 7 and 8, without quotes.
        if (json.AsObject()["to"] is JArray friends)
            To = [.. friends.Select(friend => friend.ToString())];
        // Still needed for request_id, which is read by its ReplyKey.
        return base.LoadObjectFromJson(json);
    }
}

public sealed class ReplyShowFacebookShareLink : ReplyRecord
{
    /// <summary>The whole answer.</summary>
    public string? JsonString { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // Written without line breaks or indents. The base method isn't called, so a ReplyKey
        // added here would not be read.
        JsonString = json.ToString(Formatting.None);
        return this;
    }
}
