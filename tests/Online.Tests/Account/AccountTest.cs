using Brask.Client;
using Brask.Pellam.UI;
using Brask.Server;
using Engine;
using ZorvSDK.Core;

namespace Brask.Tests.Account;

/// <summary>The real client and server, signing in through the publisher SDK and the device stand-in.</summary>
/// <param name="isOnDisk">Whether the server keeps its data in <see cref="ServerFolder"/>, and so over a restart.</param>
public abstract class AccountTest(bool isOnDisk = false)
    : OnlineTest(() => new ServerOptions { NewPlayers = PlayerPreset.AfterTutorial, DataFolder = isOnDisk ? ServerFolder : null })
{
    protected const string UseAccount = "ID_PRETENDED_ACCOUNT_AGREE";
    protected const string Pay = "ID_PRETENDED_PAYMENT_AGREE";
    protected const string Cancel = "ID_PRETENDED_CANCEL";

    private StepHandle? connecting;

    /// <summary>Ends with the test.</summary>
    protected static string ServerFolder => Path.Combine(Device.Current.DataFolder, "server");

    protected static AuthenticationManager Auth => AuthenticationManager.Instance!;

    /// <summary>Signs in like a new process on the same installation: only preferences and files are left of the last.</summary>
    protected void StartGame(string method = LoginMethodController.GUEST, bool asksForAccount = false)
    {
        BeginStart(method);
        if (asksForAccount)
            TapWhenShown(UseAccount);
        UntilSignedIn();
    }

    protected void BeginStart(string method)
    {
        Connection.Disconnect(reconnect: false);
        Boot.Get<AuthenticateZorvex>()?.DestroyNow();
        AndroidJavaClass.DeviceSdk = null;
        Prefs.SetText(LoginMethodController.METHOD_KEY, method);
        AuthenticateZorvex.ApiUrl = Server.Address;
        Boot.Add<AuthenticateZorvex>();
        Reconnect();
    }

    /// <summary>What the boot does after a soft restart.</summary>
    protected void Reconnect()
    {
        connecting?.Stop();
        connecting = App.Run(Session.Connect());
    }

    protected void UntilSignedIn() => Until(() => connecting!.Ending == Ending.Finished && connecting.Done, "the sign-in");

    /// <summary>Waits for the button first: sheets open over a loading view, after a request.</summary>
    protected void TapWhenShown(string textId)
    {
        Until(() => Scenes.All<Label>().Exists(label => label.TextKey == textId), $"the button {textId}");
        Frame(60);
        Tap(textId);
    }

    /// <summary>Waits for the callback and checks that it comes only once.</summary>
    protected T AnswerTo<T>(Action<Action<T>> operation, string? tap = null)
    {
        List<T> answers = [];
        operation(answers.Add);
        if (tap != null)
            TapWhenShown(tap);
        Until(() => answers.Count > 0);
        Frame(3);
        return Assert.Single(answers);
    }

    /// <summary>The publisher account for which the SDK would pay now; null without a session.</summary>
    protected string? SdkAccount()
    {
        string? token = AnswerTo<string?>(Auth.GetAuthnToken);
        return Server.Run(call => call.Tokens.FindSubject(TokenPurpose.PublisherAuthn, token));
    }

    protected IDisposable Refuse(string path, int code = ClientErrorCodes.CONFLICT, string textId = "ID_ERROR_NOT_ALLOWED") =>
        Server.Routes.Replace(path, void (ServerCall _) => throw new Refusal(textId, code));
}
