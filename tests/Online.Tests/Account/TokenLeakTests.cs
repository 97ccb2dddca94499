/*
 * Searches the log, the server's database files and the player's data folder for the guest's
 * identity and his token after a sign-in and a link. The class is itself a log sink and collects
 * each text in log, with the SDK's own logging switched on. Dispose switches that static setting
 * off again.
 */
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Text.RegularExpressions;
using Brask.Pellam;
using Brask.Pellam.UI;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.StandIn;

namespace Brask.Tests.Account;

public sealed class TokenLeakTests() : AccountTest(isOnDisk: true), Engine.ILogSink
{
    private readonly StringBuilder log = new();

    [Fact]
    public void Neither_the_log_nor_any_file_holds_a_secret_in_the_clear()
    {
        // Must precede the start, or the sign-in's messages would be missing from the log.
        SdkData.Instance.Environment.EnableLog = true;
        StartGame();
        string[] secrets = [new IdentityFile().Find(AuthProviderCode.Guest)!, AnswerTo<string?>(Auth.GetAuthnToken)!];
        AnswerTo<string>(done => Auth.LinkAccount(LoginMethodController.FACEBOOK, done), UseAccount);

        string[] files = [.. Directory.GetFiles(ServerFolder, "*.db*"), .. Directory.GetFiles(Device.Current.DataFolder)];
        string everything = log + string.Concat(files.Select(ReadWhileOpen));
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, everything));
        // Proves that the token's messages were logged at all; an empty log would pass the other
        // checks.
        Assert.Contains("authn_token", log.ToString());
        // Catches any run of 64 hex digits, so also secrets that the test does not know.
        Assert.DoesNotMatch(new Regex("[0-9A-Fa-f]{64}"), log.ToString());
    }

    [Fact]
    public void The_apps_key_comes_back_in_a_container()
    {
        StartGame();
        byte[] container = Convert.FromBase64String(ZorvMobileSdk.Instance.GetAppSignature()!);
        using var certificate = X509CertificateLoader.LoadPkcs12(container, SignatureContainer.Password);
        Assert.True(certificate.HasPrivateKey);
    }

    public override void Dispose()
    {
        SdkData.Instance.Environment.EnableLog = false;
        base.Dispose();
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error) => log.AppendLine(text);

    private static string ReadWhileOpen(string file)
    {
        // The server still has its database open, which calls for shared access. Latin1 turns each
        // byte into one character, so a secret stays findable in binary data.
        using var reader = new StreamReader(File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.Latin1);
        return reader.ReadToEnd();
    }
}
