using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Ends a call with a failed answer.</summary>
internal sealed class DeviceException(int code, string message) : Exception(message)
{
    public DeviceException(ErrorCode code, string message) : this((int)code, message)
    {
    }

    /// <summary>An <see cref="ErrorCode"/>, or the code of the server's refusal.</summary>
    public int Code { get; } = code;

    public static DeviceException Canceled() => new(ErrorCode.ERR_USER_CANCELED, "The player canceled");
}
