/*
 * Finds the game server and loads its version document, without which the boot can't go on.
 * LookUpServer waits for an address for a limited time, and CheckVersion requests the document
 * until it can be read, with an alert and a new look-up after each failure. Apply then hands the
 * addresses in it to the sign-in and download code.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;
using Newtonsoft.Json;

namespace Brask;

// Finding the game server, and asking it for its version document.
public sealed partial class VimoGameBootService
{
    private const float LookUpTimeoutSeconds = 10;

    /// <returns>Empty when the server has no splash image, null when it can't be asked.</returns>
    public static async Task<string?> GetSplashUrl() =>
        Parse<ResponseWrapper<string>>(await PlainHttp.GetTextAsync(ClientManager.GetURI() + "/user/splash"))?.result;

    private static IEnumerator<Wait> LookUpServer()
    {
        bool serverOK = false;
        // The wait also ends at the deadline, and the caller isn't told which came first. A server
        // that was not found shows up as a failed request in CheckVersion.
        double deadline = Clock.RealNow + LookUpTimeoutSeconds;
        ClientManager.Instance!.GetServerURI(() => serverOK = true);
        yield return Wait.Until(() => serverOK || Clock.RealNow >= deadline);
    }

    /// <summary>Tries again after each press on the alert, without a limit.</summary>
    private static IEnumerator<Wait> CheckVersion()
    {
        while (true)
        {
            var request = PlainHttp.GetTextAsync(ClientManager.GetURI() + "/version");
            yield return Wait.For(request);
            if (Parse<ServerVersionInfo>(request.Result) is { } version)
            {
                Apply(version);
                yield break;
            }

            string problem = ClientManager.AsksForPassword ? "ID_ERROR_SERVER_PASSWORD" : PlainHttp.FailureText;
            yield return BootWait.ForCallback(retry => Alert.ShowGenericErrorAlert(problem, UILayer.CRITICAL, retry));
            // The loading view is held only during the look-up and is gone before the next
            // request.
            using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
                yield return Wait.For(LookUpServer());
        }
    }

    private static void Apply(ServerVersionInfo version)
    {
        // A null from MoveToJoinedServer keeps the address already in use. The download host is
        // also written back into the document, so that its readers and DLCManager agree.
        AuthenticateZorvex.ApiUrl = ClientManager.MoveToJoinedServer(version.ZorvUrl) ?? AuthenticateZorvex.ApiUrl;
        DLCManager.DlcHost = version.DlcHost = ClientManager.MoveToJoinedServer(version.DlcHost) ?? DLCManager.DlcHost;
        ClientManager.Instance!.ServerVersionInfo = version;
    }

    private static T? Parse<T>(string? json) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
