/*
 * Plays the server in the login handshake over a real loopback socket, so that the client can be
 * tested end to end. The constructor starts an accept loop, and each connection gets its own
 * Serve, whose local functions share that connection's ciphers and random bytes.
 * Auth/LoginTokenStart hands out a signed key, Auth/TokenKeyData brings back the secret from which
 * both RC4 keys are derived, and everything after its reply is encrypted. The settable properties
 * make a login fail or interrupt it, and must be set before the client connects.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using ZorvSDK.Lib;
using Utils = ZorvSDK.Sts.Utils;

namespace ZorvSDK.Tests;

/// <summary>The token service's side of the protocol. It answers every request after the login with the request's own body.</summary>
internal sealed class TestTokenService : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Port reads back after Start.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly RSA loginKey = RSA.Create(1024);
    private readonly RSA signingKey = RSA.Create(2048);

    public TestTokenService()
    {
        listener.Start();
        _ = AcceptClients();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public string VerificationKey => Convert.ToBase64String(signingKey.ExportSubjectPublicKeyInfo());

    /// <summary>The exponent that the service offers.</summary>
    public byte[] Exponent { get; set; } = [1, 0, 1];

    /// <summary>Runs while the login waits for the answer to its token.</summary>
    public Action? WithKeys { get; set; }

    /// <summary>A request that is answered with the status "403 Forbidden".</summary>
    public string? Refused { get; set; }

    /// <summary>A request at which the service hangs up.</summary>
    public string? HangsUpAt { get; set; }

    /// <summary>Every request with its body; the players' tokens are decrypted.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>
    /// Can run twice in one test, because the case "isn't there" stops the service early. Accepted
    /// connections stay open until their own Serve ends.
    /// </summary>
    public void Dispose()
    {
        listener.Dispose();
        loginKey.Dispose();
        signingKey.Dispose();
    }

    private async Task AcceptClients()
    {
        // Serve is started but not awaited, so clients are served side by side. WhenAny completes
        // normally even if Serve fails, for instance when a client closes the connection. The loop
        // ends when the listener is disposed and the pending accept throws.
        while (true)
            _ = Task.WhenAny(Serve(await listener.AcceptTcpClientAsync()));
    }

    private async Task Serve(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        // Null means that this direction is still in clear.
        RC4? incoming = null, outgoing = null;
        byte[] clientRandom = [], serverRandom = RandomNumberGenerator.GetBytes(32);

        while (true)
        {
            string headers = "";
            // Reads single bytes so as not to take any of the body, whose length is known only
            // once the headers are complete.
            while (!headers.EndsWith("\r\n\r\n"))
                headers += Encoding.ASCII.GetString(await Read(1));
            string path = Regex.Match(headers, "^POST /(.*) STS/1.0\r\n").Groups[1].Value;
            string id = Regex.Match(headers, "\ns:(.*)\r").Groups[1].Value;
            string body = Encoding.UTF8.GetString(await Read(int.Parse(Regex.Match(headers, "\nl:(.*)\r").Groups[1].Value)));

            // Both failures come before the switch, so such a request is not recorded and its
            // token is not decrypted. Returning disposes the client, which closes the connection.
            if (path == HangsUpAt)
                return;
            if (path == Refused)
            {
                await Send($"STS/1.0 403 Forbidden\r\ns:{id}R\r\nl:0\r\n\r\n");
                continue;
            }
            switch (path)
            {
                case "Sts/Connect":
                    Requests.Enqueue(body);
                    break;
                case "Auth/LoginTokenStart":
                    clientRandom = Convert.FromBase64String(Element("ClientRand"));
                    await Reply($"<Reply>{OfferKey()}</Reply>");
                    break;
                case "Auth/TokenKeyData":
                    Requests.Enqueue(Encoding.UTF8.GetString(Decrypt("AuthnToken")));
                    // Zeros at its end got lost when it was a number.
                    byte[] premasterSecret = Decrypt("PremasterSecret");
                    // A 48-byte secret that ends in one zero comes back as 47 bytes, and the
                    // derived keys would then differ from the client's.
                    Array.Resize(ref premasterSecret, 48);
                    var keys = Utils.CreateRC4EncryptKey(serverRandom, clientRandom, premasterSecret);
                    WithKeys?.Invoke();
                    // This reply must leave before the ciphers are set, since the client still
                    // expects it in clear. The client's key then decrypts what comes in, and the
                    // server's key encrypts what goes out.
                    await Reply("");
                    (incoming, outgoing) = (new RC4(keys.Client), new RC4(keys.Server));
                    break;
                default:
                    Requests.Enqueue(path);
                    await Reply(body);
                    break;
            }

            string Element(string name) => Regex.Match(body, $"<{name}>(.*)</{name}>").Groups[1].Value;

            Task Reply(string text) => Send($"STS/1.0 200 OK\r\ns:{id}R\r\nl:{Encoding.UTF8.GetByteCount(text)}\r\n\r\n{text}");

            // Raw RSA, secret^D mod Modulus. The secret and the result are little-endian, while
            // ExportParameters gives big-endian numbers, hence Number.
            byte[] Decrypt(string name)
            {
                var key = loginKey.ExportParameters(true);
                var secret = new BigInteger(Convert.FromBase64String(Element(name)), isUnsigned: true);
                return BigInteger.ModPow(secret, Number(key.D!), Number(key.Modulus!)).ToByteArray(isUnsigned: true);
            }
        }

        async Task<byte[]> Read(int length)
        {
            byte[] bytes = new byte[length];
            await stream.ReadExactlyAsync(bytes);
            // Each byte must pass through the cipher once and in order, or the key streams of the
            // two sides drift apart.
            return incoming?.Decrypt(bytes) ?? bytes;
        }

        async Task Send(string text)
        {
            byte[] bytes = Encoding.UTF8.GetBytes(text);
            await stream.WriteAsync(outgoing?.Encrypt(bytes) ?? bytes);
        }

        string OfferKey()
        {
            byte[] modulus = [.. loginKey.ExportParameters(false).Modulus!.Reverse()];
            // With the default exponent this starts 3, 0, 0, 0, 1, 0, 1, followed by 128, 0, 0, 0
            // and the 128 bytes of the modulus in little-endian order.
            byte[] key = [.. Length(Exponent), .. Exponent, .. Length(modulus), .. modulus];
            // The signature covers the client's random bytes followed by the key, so it holds for
            // this login alone.
            byte[] signature = signingKey.SignData((byte[])[.. clientRandom, .. key], HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
            return $"<ServerRand>{Convert.ToBase64String(serverRandom)}</ServerRand>"
                + $"<ServerPublicKey>{Convert.ToBase64String(key)}</ServerPublicKey>"
                + $"<ServerSignature>{Convert.ToBase64String(signature)}</ServerSignature>";
        }
    }

    private static byte[] Length(byte[] number)
    {
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, number.Length);
        return length;
    }

    private static BigInteger Number(byte[] bigEndian) => new(bigEndian, isUnsigned: true, isBigEndian: true);
}
