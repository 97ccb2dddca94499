/*
 * Checks the text form of the token service's messages in both directions, and the ciphers that
 * protect them. Built messages are compared as text, while received bytes go through the
 * dispatcher field, which carries an unfinished message over to its next call and matches replies
 * against the requested field. xUnit makes a new instance for each test case, so neither field
 * passes state between cases.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using ZorvSDK.Core;
using ZorvSDK.Lib;
using ZorvSDK.Sts;
using ZorvSDK.Sts.Model;
using Utils = ZorvSDK.Sts.Utils;

namespace ZorvSDK.Tests;

public sealed class StsMessageTests : SdkTest
{
    /// <summary>
    /// Transaction 3 is the one open request; replies with s:3 get its type, and the final reply
    /// takes the entry out.
    /// </summary>
    private readonly ConcurrentDictionary<long, StsMessageType> requested = new() { [3] = StsMessageType.RequestAuthLoginFinish };
    private readonly StsMessageDispatcher dispatcher = new();

    [Fact]
    public void Requests_have_the_form_that_the_service_reads()
    {
        Assert.Equal("POST /Sts/Ping STS/1.0\r\ns:7\r\nl:0\r\n\r\n", StsMessage.Build("Sts", "Ping", 7, "").ToSerialize());
        // The body is 19 characters plus the line break, hence l:21. Replace puts the s:3 line in
        // front of the l line.
        Assert.Equal(
            "POST /Auth/LoginFinish STS/1.0\r\nl:21\r\n\r\n<Request></Request>\r\n".Replace("\r\nl:", "\r\ns:3\r\nl:"),
            StsMessage.Build("Auth", "LoginFinish", 3, StsMessageBodyFactory.ForAuthLoginFinish()).ToSerialize());
        Assert.Equal(
            "<Connect>\n<ConnType>1</ConnType>\n<Process>2</Process>\n<ProductType>3</ProductType>\n<AppIndex>4</AppIndex>\n"
            + "<Address>&lt;a&gt;</Address>\n<Program>5</Program>\n<Build>6</Build>\n</Connect>\r\n",
            StsMessageBodyFactory.ForStsConnect(1, 2, 3, 4, "<a>", 5, 6));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(4096)]
    public void Messages_end_where_their_length_says_however_they_arrive(int pieceLength)
    {
        // This body contains a blank line and a whole header, so a reader that searches for
        // headers instead of counting bytes would report an extra message. The ä takes two bytes,
        // which pieces of one byte split.
        string forged = "ä\r\n\r\nPOST /Channel/Announce STS/1.0\r\nl:0\r\n\r\n";
        // Four of these nine messages come out. s:3r2 is an interim reply with phase 2 and leaves
        // transaction 3 open; the first s:3R ends it, so the second finds no request. Dance,
        // Talk2, s:3r without a phase and transaction 99 are dropped too, but their bodies must
        // still be consumed, or the header inside Talk2 would be read as a message.
        string received =
            "unknown STS/1.0 200 OK\r\ns:3r2\r\nl:0\r\n\r\n"
            + Notification("Channel/Talk", forged)
            + Notification("Channel/Dance", "Nobody knows this one.")
            + Notification("Channel/Talk2", forged)
            + "STS/1.0 200 OK\r\ns:3r\r\nl:0\r\n\r\n"
            + "STS/1.0 200 OK\r\ns:99R\r\nl:0\r\n\r\n"
            + "STS/1.0 403 Forbidden\r\ns:3R\r\nl:2\r\n\r\nno"
            + "STS/1.0 200 OK\r\ns:3R\r\nl:0\r\n\r\n"
            + Notification("Presence/Message", "");

        List<StsMessage> messages = [];
        foreach (byte[] piece in Encoding.UTF8.GetBytes(received).Chunk(pieceLength))
        {
            dispatcher.ProcessMessage(piece, requested, out var queue);
            messages.AddRange(queue.Cast<StsMessage>());
        }

        Assert.Equal(
            [
                (StsMessageType.RequestAuthLoginFinish, 200, 3, 2, false, ""),
                (StsMessageType.NotificationTalk, 0, null, 0, false, forged),
                (StsMessageType.RequestAuthLoginFinish, 403, 3, 0, true, "no"),
                (StsMessageType.NotificationPresenceNoticeMessage, 0, null, 0, false, ""),
            ],
            messages.Select(message => (message.MessageType, (int)message.statusCode, message.TransactionId,
                message.transactionPhase, message.isCompleted, message.body)));
        Assert.Empty(requested);
    }

    /// <summary>
    /// The first length fits an int and is refused all the same, the second exceeds int.MaxValue,
    /// and null selects 20,000 letters without a header end.
    /// </summary>
    [Theory]
    [InlineData("STS/1.0 200 OK\r\nl:99999999\r\n\r\n")]
    [InlineData("STS/1.0 200 OK\r\nl:99999999999\r\n\r\n")]
    [InlineData(null)]
    public void A_message_without_a_sensible_end_ends_the_reading(string? received) => Assert.ThrowsAny<SystemException>(
        () => dispatcher.ProcessMessage(Encoding.UTF8.GetBytes(received ?? new string('x', 20_000)), requested, out _));

    [Fact]
    public void An_error_keeps_the_headers_of_its_request()
    {
        var ping = StsMessage.Build("Sts", "Ping", 7, "", StsMessageType.Ping);
        // XML 1.0 does not allow U+0001, so it comes back as U+FFFD, while quotes and angle
        // brackets survive.
        var failed = StsMessage.BuildForError(ping, 102001, "\"<no\u0001>\"");
        Assert.Equal((ping.headers, StsMessageType.Ping), (failed.headers, failed.MessageType));

        var error = Error.FromMessage(ErrorDomain.CH_TALK, failed);
        Assert.Equal((2004, 102001, "\"<no\uFFFD>\""), (error.Domain, error.Code, error.Message));
    }

    [Fact]
    public void The_account_is_read_from_the_end_of_the_login()
    {
        // Unknown is skipped, the missing UserName and PcCafe give null, and the empty Aliases
        // gives an empty list.
        var reply = ReplyAuthLoginFinish.Load(
            "<Reply><UserCenter>5</UserCenter><Roles><R>1</R><R>2</R></Roles><UserId>u</UserId><Unknown/><Aliases/>"
            + "<ExternalAccount><AuthProviderCode>guest</AuthProviderCode></ExternalAccount>"
            + "<Licenses><License><LicenseId>42</LicenseId><Activation>True</Activation></License></Licenses></Reply>\r\n");

        Assert.Equal((5, "u", null), (reply.UserCenter, reply.GameAccountId, reply.UserName));
        Assert.Equal([1, 2], reply.Roles!);
        Assert.Empty(reply.Aliases!);
        Assert.Null(reply.PcCafe);
        Assert.Equal(new ExternalAccount { AuthProviderCode = "guest" }, reply.ExternalAccount);
        Assert.Equal([new License(42, true)], reply.Licenses!);
        // A document type is refused outright instead of expanding b to c.
        Assert.Throws<XmlException>(() => ReplyAuthLoginFinish.Load("<!DOCTYPE a [<!ENTITY b 'c'>]><a>&b;</a>"));
    }

    [Fact]
    public void Request_models_become_plain_XML()
    {
        using var model = new ChannelRequest { Name = "a<b" };
        // Replace evens out line breaks inside the XML, which may be \r\n, and spares the closing
        // one because no tag follows it.
        Assert.Equal("<ChannelRequest>\n  <Name>a&lt;b</Name>\n</ChannelRequest>\r\n", model.ToSerialize().Replace("\r\n  ", "\n  ").Replace(">\r\n</", ">\n</"));
    }

    // The expected bytes were computed apart from this code.
    [Fact]
    public void The_ciphers_match_those_of_the_service()
    {
        var cipher = new RC4("Key"u8);
        // One cipher encrypts both parts: "text" must continue the key stream at its sixth byte,
        // where "Plain" stopped.
        Assert.Equal("BBF316E8D940AF0AD3", Convert.ToHexString([.. cipher.Encrypt("Plain"u8), .. cipher.Encrypt("text"u8)]));
        Assert.Equal("Grüße", new RC4("Key"u8).Decrypt(new RC4("Key"u8).Encrypt("Grüße")));

        byte[] clientRandom = [.. Enumerable.Range(0, 32).Select(value => (byte)value)];
        byte[] serverRandom = [.. clientRandom.Select(value => (byte)(value + 32))];
        var (server, client) = Utils.CreateRC4EncryptKey(serverRandom, clientRandom, [3, 3, .. new byte[46]]);
        Assert.Equal((128, 128), (server.Length, client.Length));
        Assert.Equal("A7F2B1CCB6DBFD0C91A3FA876C2DBF7A", Convert.ToHexString(client[..16]));
        Assert.Equal("F6975560888DB966455F9670853BE4FD", Convert.ToHexString(server[^16..]));
    }

    /// <summary>
    /// A key is a four-byte little-endian length and the exponent, then the same for the modulus.
    /// Here 5, 200 means 5 + 200 * 256 = 51205: the secret 4, 200 is 51204 and fits, while 5, 200
    /// equals the modulus and is too long. The fourth key announces two modulus bytes and holds
    /// one.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 3, 0, 0, 0, 1, 0, 1, 2, 0, 0, 0, 5, 200 }, new byte[] { 4, 200 }, null)]
    [InlineData(new byte[] { 3, 0, 0, 0, 1, 0, 1, 2, 0, 0, 0, 5, 200 }, new byte[] { 5, 200 }, "too long")]
    [InlineData(new byte[] { 1, 0, 0, 0, 3, 2, 0, 0, 0, 5, 200 }, new byte[] { 4 }, "exponent")]
    [InlineData(new byte[] { 3, 0, 0, 0, 1, 0, 1, 2, 0, 0, 0, 5 }, new byte[] { 4 }, "incomplete")]
    public void A_secret_is_encrypted_only_if_the_service_alone_can_read_it(byte[] key, byte[] secret, string? refusal)
    {
        var error = Record.Exception(() => Utils.EncryptDataByRSA(secret, key));
        Assert.Equal(refusal != null, error is CryptographicException);
        Assert.Contains(refusal ?? "", error?.Message ?? "");
    }

    /// <summary>
    /// There is no s line, so the message belongs to no transaction. The length counts bytes, not
    /// characters: a body of ä has l:2.
    /// </summary>
    private static string Notification(string uri, string body) =>
        $"POST /{uri} STS/1.0\r\nl:{Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public sealed class ChannelRequest : StsBaseModel
    {
        public string Name { get; set; } = "";
    }
}
