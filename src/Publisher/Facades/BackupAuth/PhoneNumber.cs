using ZorvSDK.Core;

namespace ZorvSDK.Base.BackupAuth;

public sealed class PhoneNumber : ReplyItem<PhoneNumber>
{
    /// <summary>The whole number, such as "+4930123456".</summary>
    [ReplyKey("e164", Required = true)] public string E164 { get; set; } = "";
    [ReplyKey("country_code", Required = true)] public string CountryCode { get; set; } = "";
    [ReplyKey("national_phone_number", Required = true)] public string NationalPhoneNumber { get; set; } = "";
}
