using System.Xml.Linq;

namespace ZorvSDK.Sts.Model;

/// <summary>The provider's account behind a game account.</summary>
public sealed record ExternalAccount
{
    public string? AuthProviderCode { get; set; }

    public string? ExternalAccountKey { get; set; }

    public string? ExternalAccountName { get; set; }

    public string? ExternalAccountData { get; set; }

    internal static ExternalAccount Load(XElement element) => new()
    {
        AuthProviderCode = element.Element("AuthProviderCode")?.Value,
        ExternalAccountKey = element.Element("ExternalAccountKey")?.Value,
        ExternalAccountName = element.Element("ExternalAccountName")?.Value,
        ExternalAccountData = element.Element("ExternalAccountData")?.Value,
    };

    public override string ToString() =>
        $"[ExternalAccount: AuthProviderCode={AuthProviderCode}, ExternalAccountKey={ExternalAccountKey}, "
        + $"ExternalAccountName={ExternalAccountName}, ExternalAccountData={ExternalAccountData}]";
}
