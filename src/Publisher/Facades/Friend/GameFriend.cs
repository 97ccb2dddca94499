using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>A friend on the platform. The platform knows two names for alias and image; the shorter one goes first.</summary>
public sealed class GameFriend
{
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }
    [ReplyKey("user_id")] public string? UserId { get; set; }
    [ReplyKey("external_friend_user_alias")] public string? FriendUserAlias { get; set; }
    [ReplyKey("external_friend_image_uri")] public string? FriendImageUrl { get; set; }
    [ReplyKey("privacy_relationship")] public string? PrivacyRelationShip { get; set; }

    public static List<GameFriend> LoadListFromJsonData(JToken? json) =>
        [.. (json as JArray ?? []).Select(friend => new GameFriend().LoadObjectFromJsonData(friend))];

    public GameFriend LoadObjectFromJsonData(JToken json)
    {
        ReplyReader.Fill(this, json);
        FriendUserAlias = json["friend_user_alias"]?.AsText() ?? FriendUserAlias;
        FriendImageUrl = json["friend_image_uri"]?.AsText() ?? FriendImageUrl;
        return this;
    }
}
