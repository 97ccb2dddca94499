namespace ZorvSDK.Sts.Model;

/// <summary>The server's part of the key exchange. All texts are Base64.</summary>
public sealed class ReplyAuthLoginTokenStart : StsMessageBody
{
    public string? ServerRand { get; set; }

    public string? ServerPublicKey { get; set; }

    public string? ServerSignature { get; set; }

    public static ReplyAuthLoginTokenStart Load(string? body)
    {
        var reply = Parse(body);
        return new ReplyAuthLoginTokenStart
        {
            ServerRand = reply.Element("ServerRand")?.Value,
            ServerPublicKey = reply.Element("ServerPublicKey")?.Value,
            ServerSignature = reply.Element("ServerSignature")?.Value,
        };
    }

    public override void Dispose() => ServerRand = ServerPublicKey = ServerSignature = null;
}
