/*
 * Gives the user calls their reply types. Most fields are filled through their keys, but the
 * linked accounts and the sign-in providers are read by overrides of LoadObjectFromJson, which
 * turn an empty list into null.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of the user services.

public sealed class ReplyGetAssociatedAccountInfo : ReplyRecord
{
    [ReplyKey("user_name")] public string? UserName { get; set; }
    [ReplyKey("login_name")] public string? LoginName { get; set; }

    /// <summary>Null if there is none.</summary>
    public List<Account>? Accounts { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // An empty list fails the Count test and leaves Accounts as it was, null on a new object.
        if (ReplyReader.ReadList<Account>(json["accounts"]) is { Count: > 0 } accounts)
            Accounts = accounts;
        // Accounts has no key, so the base class fills only the two names.
        return base.LoadObjectFromJson(json);
    }
}

public sealed class ReplyGetAssociatedAuthProviders : ReplyRecord
{
    /// <summary>Null if there is none.</summary>
    public List<AuthProviderCode>? AuthProviders { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // A missing key, a JSON null and an empty array all fail this test and leave the list
        // null. Case does not matter: "partner" and "PARTNER" both give Partner. A name that the
        // enum does not have makes Enum.Parse throw, so no partial list is stored.
        if (json.AsObject()["auth_providers"].OrNull() is { HasValues: true } names)
            AuthProviders = [.. names.Select(name => Enum.Parse<AuthProviderCode>(name.AsText(), ignoreCase: true))];
        // The base class is not called, as no property here has a key.
        return this;
    }
}

public sealed class ReplyGetProfileImage : ReplyRecord
{
    [ReplyKey("image_type")] public string? ImageType { get; set; }
    [ReplyKey("url")] public string? ImageUrl { get; set; }
}

public sealed class ReplySetMyProfileImage : ReplyRecord
{
    [ReplyKey("image_type")] public string? ImageType { get; set; }
    [ReplyKey("url")] public string? ImageUrl { get; set; }
}

public sealed class ReplyGetAccountsByGameCode : ReplyRecord
{
    [ReplyKey("accounts", Required = true)] public List<RelatedAccount> Accounts { get; set; } = [];
}
