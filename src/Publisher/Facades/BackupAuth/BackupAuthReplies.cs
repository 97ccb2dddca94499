using Engine;
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base.BackupAuth;

// The reply records of ZorvBackupAuth.

public sealed class ReplyStartBackupAuthRegistration : ReplyRecord
{
    [ReplyKey("session")] public string? Session { get; set; }
}

public sealed class ReplyFinishBackupAuthRegistration : ReplyRecord
{
    [ReplyKey("token_id")] public string? TokenId { get; set; }
}

public sealed class ReplyStartBackupAuthAuthentication : ReplyRecord
{
    [ReplyKey("session")] public string? Session { get; set; }
}

public sealed class ReplyFinishBackupAuthAuthentication : ReplyRecord
{
    [ReplyKey("token_id")] public string? TokenId { get; set; }
}

public sealed class ReplyGetAuthTypes : ReplyRecord
{
    /// <summary>Types that this version doesn't know are left out.</summary>
    public List<AuthType>? AuthTypes { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        if (json.AsObject()["auth_types"] is { } names)
            AuthTypes = [.. ReplyReader.ReadList<string>(names).SelectMany(FindType)];
        return this;
    }

    private static IEnumerable<AuthType> FindType(string name)
    {
        AuthType[] found = [.. Enum.GetValues<AuthType>().Where(type => $"{type}".Equals(name, StringComparison.OrdinalIgnoreCase))];
        if (found.Length == 0)
            Log.Error($"{name} is not a member of the AuthType enumeration.");
        return found;
    }
}

public sealed class ReplyGetAuthTypeInfo : ReplyRecord
{
    /// <summary>Has one entry, "phone_number", which is a <see cref="PhoneNumber"/>.</summary>
    public Dictionary<string, object>? AuthTypeInfo { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        if (json.AsObject()["phone_number"] is { } phoneNumber)
            AuthTypeInfo = new() { ["phone_number"] = PhoneNumber.LoadObjectFromJsonData(phoneNumber) };
        return this;
    }
}
