using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

public sealed class ReplyGetPlayzorvFriends : ReplyRecord
{
    [ReplyKey("total_count", ValueKind.IntOrText)] public int TotalCount { get; set; }

    /// <summary>Null if there is none.</summary>
    public List<GameFriend>? GameFriends { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        base.LoadObjectFromJson(json);
        if (TotalCount > 0)
            GameFriends = GameFriend.LoadListFromJsonData(json.AsObject().Require("game_friends"));
        return this;
    }
}
