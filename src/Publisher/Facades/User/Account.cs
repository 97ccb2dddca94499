/*
 * Pairs a sign-in provider with the name of the account there; both are marked as required in the
 * reply.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>One sign-in method of a user.</summary>
public sealed class Account : IMessageBody
{
    [ReplyKey("auth_provider_code", ValueKind.EnumName, Required = true)] public AuthProviderCode AuthProviderCode { get; set; }
    [ReplyKey("account_name", Required = true)] public string? AccountName { get; set; }
}
