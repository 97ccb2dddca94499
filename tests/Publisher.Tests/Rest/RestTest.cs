using System.Buffers.Text;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Extensions;
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;
using ZorvSDK.StandIn;

namespace ZorvSDK.Tests.Rest;

/// <summary>A platform on this machine. The test decides its answers.</summary>
public abstract class RestTest : SdkTest
{
    private static readonly RSA Key = RSA.Create(2048);
    private static readonly string Signature = SignatureContainer.Wrap(Convert.ToBase64String(Key.ExportPkcs8PrivateKey()));

    private readonly WebApplication server;
    private readonly List<string> requests = [];
    private readonly List<JObject> tokens = [];

    protected RestTest()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        server = builder.Build();
        server.Run(Serve);
        Task.Run(() => server.StartAsync()).Wait();

        SdkData.Instance.Environment.ApiUrl = server.Urls.Single() + "/gate/";
        SdkData.Instance.Environment.ConfigurationServerUrl = server.Urls.Single();
        SdkData.Instance.DeviceId = "device";
        Session.Instance.Clear();
        Session.Instance.GuestAuthnToken = null;
        DeviceResult = method => method == "getAppSignature" ? Signature : null;
    }

    /// <summary>What the platform answers to a request, which is given as in <see cref="Requests"/>.</summary>
    protected Func<string, (int Status, string Body)> Platform { get; set; } = _ => (200, "{}");

    /// <summary>Each as method, path with query, and body unless it is empty. ' stands for a double quote.</summary>
    protected List<string> Requests
    {
        get
        {
            lock (requests)
                return [.. requests];
        }
    }

    /// <summary>The claims with which each request was signed.</summary>
    protected List<JObject> Tokens
    {
        get
        {
            lock (requests)
                return [.. tokens];
        }
    }

    public override void Dispose()
    {
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        base.Dispose();
    }

    /// <summary>Waits for that many replies in all, and makes sure that no more come.</summary>
    protected void UntilReplies(int count)
    {
        Until(() => Replies.Count >= count);
        Frame(5);
        Assert.Equal(count, Replies.Count);
    }

    private async Task Serve(HttpContext context)
    {
        string body = await new StreamReader(context.Request.Body).ReadToEndAsync();
        string request = $"{context.Request.Method} {context.Request.GetEncodedPathAndQuery()}{(body is "" or "{}" ? "" : " " + body.Replace('"', '\''))}";
        lock (requests)
        {
            requests.Add(request);
            if (context.Request.Headers.Authorization.ToString() is { Length: > 0 } authorization)
                tokens.Add(ReadToken(authorization));
        }
        (context.Response.StatusCode, string answer) = Platform(request);
        await context.Response.WriteAsync(answer);
    }

    private static JObject ReadToken(string authorization)
    {
        string[] parts = authorization["JWT ".Length..].Split('.');
        bool isSigned = Key.VerifyData(
            Encoding.UTF8.GetBytes($"{parts[0]}.{parts[1]}"), Base64Url.DecodeFromChars(parts[2]), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        return isSigned ? JObject.Parse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(parts[1]))) : new JObject();
    }
}
