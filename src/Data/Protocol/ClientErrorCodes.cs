namespace Brask.Client;

/// <summary>The values of <see cref="ResponseError.statusCode"/> with a fixed meaning. The first four act even on background requests.</summary>
public static class ClientErrorCodes
{
    /// <summary>The client deletes its token and signs in again.</summary>
    public const int TOKEN_EXPIRE_STATUS_CODE = 420;

    public const int STATUS_MAINTENANCE_MODE = 430;
    public const int STATUS_FORCE_UPDATE = 440;
    public const int INVALID_SESSION_FORCE_LOGOUT = 450;
    public const int CONFLICT = 409;
    public const int FORBIDDEN = 403;
}
