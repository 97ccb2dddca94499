/*
 * Accepts TLS connections on a free loopback port and passes their bytes on, unencrypted, to the
 * port in Target. The constructor creates an authority, writes its certificate to a file, signs a
 * certificate for localhost with it and starts the accept loop, which runs until Dispose closes
 * the listener. Nothing in the bytes is parsed, so long-lived connections pass like single
 * requests. Target has to be set before the first client connects.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Brask.Tests.Window;

/// <summary>A reverse proxy on this machine that takes HTTPS off for the server behind it. Its certificate comes from an authority of its own.</summary>
public sealed class HttpsProxy : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly X509Certificate2 authority = CreateAuthority();
    private readonly X509Certificate2 certificate;

    /// <param name="authorityFile">Gets the authority's certificate, for whoever shall trust the proxy.</param>
    public HttpsProxy(string authorityFile)
    {
        // Writes the certificate only; the private key stays in memory.
        File.WriteAllText(authorityFile, authority.ExportCertificatePem());
        certificate = CreateCertificate();
        listener.Start();
        _ = AcceptAsync();
    }

    /// <summary>
    /// The host has to be the name in the certificate, since a client that checks it would refuse
    /// the bare IP address. The port is known only once the listener has started.
    /// </summary>
    public string Address => $"https://localhost:{((IPEndPoint)listener.LocalEndpoint).Port}";

    /// <summary>The server's port.</summary>
    public int Target { get; set; }

    public void Dispose()
    {
        listener.Dispose();
        certificate.Dispose();
        authority.Dispose();
    }

    private static X509Certificate2 CreateAuthority()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=Test authority", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        // Marks the certificate as an authority's. Without this it couldn't serve as the issuer of
        // the other one.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(certificateAuthority: true, false, 0, critical: true));
        return request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
    }

    private X509Certificate2 CreateCertificate()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("localhost");
        request.CertificateExtensions.Add(names.Build());
        // Takes over the authority's dates. The result has no private key yet, so the key is
        // joined to it below.
        using var signed = request.Create(authority, authority.NotBefore, authority.NotAfter, [1]);
        return signed.CopyWithPrivateKey(key);
    }

    private async Task AcceptAsync()
    {
        try
        {
            // Serving isn't awaited, so further clients get in while earlier connections are open.
            while (true)
                _ = ServeAsync(await listener.AcceptTcpClientAsync());
        }
        catch (Exception end) when (end is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task ServeAsync(TcpClient client)
    {
        try
        {
            using var server = new TcpClient();
            // Owns the client's stream, so disposing of it closes the client's connection too.
            await using var outside = new SslStream(client.GetStream());
            await outside.AuthenticateAsServerAsync(certificate);
            await server.ConnectAsync(IPAddress.Loopback, Target);
            await using var inside = server.GetStream();
            // As soon as one direction ends, both connections are closed; waiting for both could
            // hang on a side that stays silent.
            await Task.WhenAny(outside.CopyToAsync(inside), inside.CopyToAsync(outside));
        }
        catch (Exception end) when (end is IOException or SocketException or System.Security.Authentication.AuthenticationException)
        {
            // One of the two has gone.
        }
    }
}
