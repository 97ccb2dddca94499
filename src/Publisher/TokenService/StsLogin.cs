using ZorvSDK.Sts.Model;

namespace ZorvSDK.Sts;

/// <summary>
/// The key exchange of one login. Client and server each draw random bytes; the client adds a secret that only the
/// server can decrypt, and both derive the same keys from all three.
/// </summary>
internal sealed class StsLogin(string authProviderCode, string authnToken)
{
    private readonly byte[] srpClientRandomKey = Utils.GenerateRandomBytes(32);
    private readonly byte[] srpPremasterSecret = [3, 3, .. Utils.GenerateRandomBytes(46)];
    private byte[] srpServerRandomkey = [];

    /// <summary>Tells the log how far a failed login came.</summary>
    public SrpState srpState { get; private set; } = SrpState.Connect;

    public string Start()
    {
        srpState = SrpState.LoginStart;
        return StsMessageBodyFactory.ForAuthLoginTokenStart(srpClientRandomKey);
    }

    /// <summary>Encrypts the player's token, but only for a server that can be trusted.</summary>
    public string SendToken(string? serverReply)
    {
        using var reply = ReplyAuthLoginTokenStart.Load(serverReply);
        byte[] srpServerPublicKey = Decode(reply.ServerPublicKey);
        ServerSignature.Verify(srpClientRandomKey, srpServerPublicKey, Decode(reply.ServerSignature));
        srpServerRandomkey = Decode(reply.ServerRand);

        srpState = SrpState.TokenKeyData;
        return StsMessageBodyFactory.ForAuthTokenKeyData(srpPremasterSecret, srpServerPublicKey, authProviderCode, authnToken);
    }

    public (byte[] Server, byte[] Client) Finish()
    {
        srpState = SrpState.LoginFinish;
        return Utils.CreateRC4EncryptKey(srpServerRandomkey, srpClientRandomKey, srpPremasterSecret);
    }

    private static byte[] Decode(string? base64) => Convert.FromBase64String(base64 ?? "");
}
