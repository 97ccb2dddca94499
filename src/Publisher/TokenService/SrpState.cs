namespace ZorvSDK.Sts;

/// <summary>The last step of the login that was begun.</summary>
public enum SrpState
{
    None,
    Connect,
    LoginStart,
    TokenKeyData,
    LoginFinish,

    /// <summary>Never entered: <see cref="ZorvStsSocket.IsAuthenticated"/> tells whether the login succeeded.</summary>
    Completed,
}
