using ZorvSDK.Core;

namespace ZorvSDK.Base.BackupAuth;

/// <summary>A second way to prove who the player is. Each procedure starts with a session and finishes with a token's id.</summary>
public sealed class ZorvBackupAuth : SdkSingleton<ZorvBackupAuth>
{
    public void StartBackupAuthRegistration(AuthType authType, Dictionary<string, object?>? authParams, ZorvCallback? callback) => Start(
        Request<ReplyStartBackupAuthRegistration>(ErrorDomain.START_BACKUP_AUTH_REGISTRATION, callback),
        "startBackupAuthRegistration", authType, authParams);

    public void FinishBackupAuthRegistration(
        AuthType authType, Dictionary<string, object?>? authParams, string session, ZorvCallback? callback) => Finish(
        Request<ReplyFinishBackupAuthRegistration>(ErrorDomain.FINISH_BACKUP_AUTH_REGISTRATION, callback),
        "finishBackupAuthRegistration", authType, authParams, session);

    public void StartBackupAuthAuthentication(AuthType authType, Dictionary<string, object?>? authParams, ZorvCallback? callback) => Start(
        Request<ReplyStartBackupAuthAuthentication>(ErrorDomain.START_BACKUP_AUTH_AUTHENTICATION, callback),
        "startBackupAuthAuthentication", authType, authParams);

    public void FinishBackupAuthAuthentication(
        AuthType authType, Dictionary<string, object?>? authParams, string session, ZorvCallback? callback) => Finish(
        Request<ReplyFinishBackupAuthAuthentication>(ErrorDomain.FINISH_BACKUP_AUTH_AUTHENTICATION, callback),
        "finishBackupAuthAuthentication", authType, authParams, session);

    public void GetAuthTypes(ZorvCallback? callback) =>
        Send(Request<ReplyGetAuthTypes>(ErrorDomain.BACKUP_AUTH_GET_AUTH_TYPES, callback), "getAuthTypes");

    public void GetAuthTypeInfo(AuthType authType, ZorvCallback? callback)
    {
        var request = Request<ReplyGetAuthTypeInfo>(ErrorDomain.BACKUP_AUTH_GET_AUTH_TYPE_INFO, callback);
        request.Param("authType", authType.WireName());
        SendParams(request, "getAuthTypeInfo");
    }

    private void Start(ApiManager request, string method, AuthType authType, Dictionary<string, object?>? authParams)
    {
        request.Param("authType", authType.WireName());
        request.Param(authParams);
        SendParams(request, method);
    }

    private void Finish(ApiManager request, string method, AuthType authType, Dictionary<string, object?>? authParams, string session)
    {
        request.Param("authType", authType.WireName());
        request.Param(authParams);
        request.Param(session).NotEmptyString();
        SendParams(request, method);
    }
}
