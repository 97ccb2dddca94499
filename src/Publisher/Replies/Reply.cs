using System.Diagnostics.CodeAnalysis;

namespace ZorvSDK.Core;

/// <summary>The outcome of an SDK operation: its reply record on success, an error on failure.</summary>
public sealed class Reply
{
    /// <summary>A failed reply that reaches a callback always has its <see cref="Error"/>.</summary>
    [MemberNotNullWhen(true, nameof(Data))]
    [MemberNotNullWhen(false, nameof(Error))]
    public bool IsSucceed { get; set; }

    /// <summary>The record that the operation names.</summary>
    public IMessageBody? Data { get; set; }

    public Error? Error { get; set; }

    /// <summary>The id that the device SDK echoed; null for replies built on this side.</summary>
    public string? CallbackId { get; set; }

    public static Reply Build(Error error) => new() { Error = error };

    public static Reply Build(IMessageBody data) => new() { IsSucceed = true, Data = data };

    public static Reply BuildForNotInitializedChannel(ErrorDomain domain) =>
        Build(Error.Build(domain, ErrorCode.ERR_CHANNEL_NOT_INITIALIZED, null));

    public override string ToString() => $"[Reply: IsSucceed={IsSucceed}, Data={Data}, Error={Error}]";
}
