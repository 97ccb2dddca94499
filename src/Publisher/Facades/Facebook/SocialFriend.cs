using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

/// <summary>A Facebook friend who plays the game.</summary>
public sealed class SocialFriend
{
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }
    [ReplyKey("user_id")] public string? UserId { get; set; }
    [ReplyKey("external_friend_user_alias")] public string? FriendUserAlias { get; set; }
    [ReplyKey("external_friend_image_uri")] public string? FriendImageUrl { get; set; }

    public static List<SocialFriend> LoadListFromJsonData(JToken? json) => ReplyReader.ReadList<SocialFriend>(json);

    public SocialFriend LoadObjectFromJsonData(JToken json) => ReplyReader.Fill(this, json);
}
