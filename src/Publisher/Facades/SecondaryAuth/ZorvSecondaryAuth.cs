/*
 * Registers the player's devices and runs the confirmation of a sign-in through the device SDK.
 * StartSecondaryAuthAuthentication answers with a session id, and AuthenticateDevice and
 * FinishSecondaryAuthAuthentication each take a session text; the reply to the finish has the
 * token. Apart from GetDeviceId, which returns its result directly, the methods build a request
 * with an error domain, add the parameters, send it and answer through the callback.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base.SecondaryAuth;

/// <summary>Lets the player confirm a sign-in elsewhere on a registered device.</summary>
public sealed class ZorvSecondaryAuth : SdkSingleton<ZorvSecondaryAuth>
{
    /// <returns>Null if the call failed.</returns>
    public string? GetDeviceId() =>
        Query(Request(ErrorDomain.SECONDARY_AUTH_GET_DEVICE_ID), () => CallJavaMethod<string>("getDeviceId"));

    public void RegisterDevice(string tokenId, string deviceAlias, ZorvCallback? callback)
    {
        // This name means the record of this namespace, which has the DeviceId, and not the empty
        // record of the same name in ZorvSDK.Base.
        var request = Request<ReplyRegisterDevice>(ErrorDomain.SECONDARY_AUTH_REGISTER_DEVICE, callback);
        request.Param(tokenId).NotEmptyString();
        request.Param(deviceAlias).NotEmptyString();
        SendParams(request, "registerDevice");
    }

    /// <summary>
    /// Takes the session as a text that must not be empty; the reply has no fields of its own, so
    /// the caller learns only the outcome.
    /// </summary>
    public void AuthenticateDevice(string session, ZorvCallback? callback)
    {
        var request = Request<ReplyAuthenticateDevice>(ErrorDomain.SECONDARY_AUTH_AUTHENTICATE_DEVICE, callback);
        request.Param(session).NotEmptyString();
        SendParams(request, "authenticateDevice");
    }

    /// <summary>
    /// One request covers the whole list of ids, so there is one callback for all of them and not
    /// one for each.
    /// </summary>
    public void UnregisterDevice(List<string>? deviceIds, ZorvCallback? callback)
    {
        var request = Request<ReplyUnregisterDevice>(ErrorDomain.SECONDARY_AUTH_UNREGISTER_DEVICE, callback);
        request.Param(deviceIds);
        SendParams(request, "unregisterDevice");
    }

    /// <summary>
    /// There are no parameters, so the request goes through Send and not SendParams.
    /// </summary>
    public void GetDevices(ZorvCallback? callback) =>
        Send(Request<ReplyGetDevices>(ErrorDomain.SECONDARY_AUTH_GET_MY_DEVICES, callback), "getDevices");

    /// <summary>
    /// Opens the sign-in for the app named by the id. Keep the SessionId of the reply, since this
    /// class does not store it.
    /// </summary>
    public void StartSecondaryAuthAuthentication(string targetAppId, ZorvCallback? callback)
    {
        var request = Request<ReplyStartSecondaryAuthAuthentication>(
            ErrorDomain.SECONDARY_AUTH_START_SECONDARY_AUTH_AUTHENTICATION, callback);
        request.Param(targetAppId).NotEmptyString();
        SendParams(request, "startSecondaryAuthAuthentication");
    }

    /// <summary>
    /// Ends the sign-in for the session. The reply's Token, AuthType and Status are nullable texts,
    /// so check them before use.
    /// </summary>
    public void FinishSecondaryAuthAuthentication(string session, ZorvCallback? callback)
    {
        var request = Request<ReplyFinishSecondaryAuthAuthentication>(
            ErrorDomain.SECONDARY_AUTH_FINISH_SECONDARY_AUTH_AUTHENTICATION, callback);
        request.Param(session).NotEmptyString();
        SendParams(request, "finishSecondaryAuthAuthentication");
    }

    /// <summary>
    /// Needs both texts: an empty alias is refused and so cannot be used to remove the name.
    /// </summary>
    public void UpdateDeviceAlias(string deviceId, string deviceAlias, ZorvCallback? callback)
    {
        var request = Request<ReplyUpdateDeviceAlias>(ErrorDomain.SECONDARY_AUTH_UPDATE_ALIAS, callback);
        request.Param(deviceId).NotEmptyString();
        request.Param(deviceAlias).NotEmptyString();
        SendParams(request, "updateDeviceAlias");
    }
}
