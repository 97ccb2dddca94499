using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>An account of the user in another game.</summary>
public sealed class RelatedAccount : ReplyItem<RelatedAccount>
{
    [ReplyKey("alias")] public string? Alias { get; set; }
    [ReplyKey("created")] public string? Created { get; set; }
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }

    /// <returns>A new account; this one stays as it is.</returns>
    public override IHttpMessageBody LoadObjectFromJson(JToken json) => ReplyReader.Fill(new RelatedAccount(), json);
}
