/*
 * Checks what the player sees, and whether the game asks for a restart, when requests are refused,
 * a server stays silent or the socket stays down. A test plants a refusal or a fault on the
 * server, sends a request and moves time on by frames. It then compares the open alerts, the fatal
 * state and restarts, which counts the connection's RestartRequested events.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Online;

public sealed class ErrorHandlingTests : OnlineTest
{
    private const string Path = "/test/refuse";

    private int restarts;

    public ErrorHandlingTests()
    {
        _ = Errors;
        Connection.RestartRequested += () => restarts++;
    }

    private static int Alerts => Scenes.All<AlertController>().Count;

    /// <summary>
    /// A background request hides a refusal with 409 even if it is fatal, but not the codes 430,
    /// 440 and 450. A message without a known text shows nothing, and 440 is shown without becoming
    /// fatal.
    /// </summary>
    [Theory]
    [InlineData(409, "ID_ERROR_NOT_ALLOWED", false, false, "ID_ERROR_NOT_ALLOWED", false)]
    [InlineData(409, "ID_ERROR_NOT_ALLOWED", true, false, "ID_ERROR_NOT_ALLOWED", true)]
    [InlineData(409, "ID_ERROR_NOT_ALLOWED", true, true, null, false)]
    [InlineData(409, "UNKNOWN Error 7", false, false, null, false)]
    [InlineData(430, "", false, true, "ID_ERROR_MAINTENANCE_MODE", true)]
    [InlineData(450, "", false, true, "ID_ERROR_INVALID_SESSION", true)]
    [InlineData(440, "", false, true, "ID_ERROR_FORCE_UPDATE_MESSAGE", false)]
    public void An_error_shows_as_its_code_and_flags_say(int code, string message, bool fatal, bool background, string? shown, bool isFatal)
    {
        Refuse(Path, new Refusal(message, code) { Fatal = fatal });
        var request = Connection.Client!.At(Path);

        Refused<BaseResponseWrapper>((background ? request.Background() : request).Post);

        Assert.Equal(shown == null ? null : Words(shown), Text("Message"));
        // The user is gone exactly when the error is fatal, so one expected value serves for both.
        Assert.Equal((isFatal, isFatal), (ClientErrorManager.FatalErrorActive, Connection.UserManager.User == null));
    }

    [Fact]
    public void A_servers_own_words_are_one_short_paragraph_without_tags()
    {
        Refuse(Path, new Refusal("<size=99>Pay\nme</size>" + new string('!', 100_000), 409));
        Refused<BaseResponseWrapper>(Connection.Client!.At(Path).Post);
        // The tag is shown as plain characters, the line break has become a space, and of more
        // than 100,000 characters fewer than 400 remain.
        string shown = ScreenState.Labels.Single(label => label.Text.Contains("Pay")).ShownText;
        Assert.StartsWith("<size=99>Pay me</size>!!!", shown);
        Assert.True(shown.Length < 400);
    }

    [Fact]
    public void Requests_that_fail_for_one_reason_tell_it_once()
    {
        Refuse(Path, Refusal.NotAllowed());
        for (int i = 0; i < 3; i++)
            Refused<BaseResponseWrapper>(Connection.Client!.At(Path).Post);
        Assert.Equal(1, Alerts);
        Tap("Continue");
        // The same reason is held back only while its alert is open, so the alert must be gone
        // before the next refusal can show again.
        Until(() => Alerts == 0);

        Refused<BaseResponseWrapper>(Connection.Client!.At(Path).Post);
        ClientErrorManager.ShowErrorMessage("another");
        Assert.Equal(2, Alerts);
    }

    [Fact]
    public void The_third_fatal_error_in_a_row_waits_behind_a_loading_view()
    {
        for (int i = 1; i <= 2; i++)
        {
            ClientErrorManager.HandleFatalError("ID_ERROR_CANNOT_CONNECT");
            ClientErrorManager.HandleFatalError("another");
            // The second error adds no alert to the open one. The restart comes with the tap, so
            // restarts is still 0 in the first round and 1 in the second.
            Assert.Equal((1, i - 1), (Alerts, restarts));
            Tap("Continue");
            Until(() => Alerts == 0);
        }

        ClientErrorManager.HandleFatalError("ID_ERROR_CANNOT_CONNECT");
        // After 14 seconds there is only the loading view, and after 16 the alert has taken its
        // place.
        Frame(14, seconds: 1);
        Assert.Equal((0, true), (Alerts, ScreenState.IsLoading));
        Frame(2, seconds: 1);
        Assert.Equal((1, false), (Alerts, ScreenState.IsLoading));

        Tap("Continue");
        // A successful sign-in ends the row, so the next fatal error shows at once.
        SignIn();
        ClientErrorManager.HandleFatalError("after a success");
        Assert.True(Shows("after a success"));
    }

    [Fact]
    public void A_player_whom_a_silent_server_keeps_waiting_can_connect_anew()
    {
        Server.Faults.Next(Path, FaultStage.Request, Fault.Swallow);
        Connection.Client!.At(Path).Post<BaseResponseWrapper>(null);
        // The question comes within 21 seconds of silence. "Keep waiting" begins another such wait
        // without a restart, and "Reconnect" asks for one.
        Frame(21, seconds: 1);
        Tap("Keep waiting");
        Until(() => Alerts == 0);
        Assert.Equal(0, restarts);

        Frame(21, seconds: 1);
        Tap("Reconnect");
        Until(() => Alerts == 0);
        Assert.Equal(1, restarts);
    }

    [Fact]
    public void A_player_whom_a_slow_line_keeps_waiting_hears_that_it_moves()
    {
        Server.Faults.Next(Path, FaultStage.Request, Fault.Swallow);
        Connection.Client!.At(Path).Post<BaseResponseWrapper>(null);
        for (int second = 0; second < 70; second++)
        {
            // Checked before the frame, so no alert may show during the first 55 seconds in which
            // the line moves.
            Assert.True(second > 55 || Alerts == 0);
            Connection.Client.Line.Pass(0, 10_000);
            Frame(seconds: 1);
        }
        Assert.True(Shows("A slow connection"));
        Tap("Keep waiting");
        Until(() => Alerts == 0);

        // Nothing passes any more, so the silence brings the other question. Movement then closes
        // it without a tap.
        Frame(22, seconds: 1);
        Assert.True(Shows("No answer yet"));
        Connection.Client.Line.Pass(0, 10_000);
        Until(() => Alerts == 0);
    }

    [Fact]
    public void Nobody_is_asked_about_a_silent_server_over_another_message()
    {
        // A rule holds for each request to the path, unlike Next, so a repeated attempt would be
        // swallowed too.
        Server.Faults.Rule = (path, stage) => path == Path && stage == FaultStage.Request ? Fault.Swallow : null;
        Connection.Client!.At(Path).Post<BaseResponseWrapper>(null);
        ClientErrorManager.ShowErrorMessage("another");
        Frame(21, seconds: 1);
        // The silence has lasted long enough for a question, but the open message holds it back.
        // It comes after that message is closed and more silence follows.
        Assert.Equal(1, Alerts);

        Tap("Continue");
        Until(() => Alerts == 0);
        Frame(21, seconds: 1);
        Assert.True(Shows("No answer yet"));
    }

    [Fact]
    public void Several_expired_requests_restart_the_game_once()
    {
        Refuse(Path, new Refusal("", ClientErrorCodes.TOKEN_EXPIRE_STATUS_CODE));
        void Send() => Connection.Client!.At(Path).Post<BaseResponseWrapper>(null);
        Send();
        Send();
        UntilIdle();
        // A third reason to restart, on top of two expired requests, still leaves one restart, no
        // alert and no token.
        Connection.RenewToken();

        Assert.Equal((1, 0, null), (restarts, Alerts, Connection.UserManager.GetAccessToken()));
        Assert.Empty(SettingsManager.Instance!.GetCompletedFteIds());
        SignIn();
        Assert.NotNull(Connection.UserManager.GetAccessToken());
    }

    [Fact]
    public void A_refused_sign_in_is_fatal_even_if_the_server_does_not_say_so()
    {
        // The refusal isn't marked fatal; the alert turns fatal because it is the login that
        // failed.
        Server.Routes.Replace("/user/login/zorvex", void (ServerCall call) => throw Refusal.NotAllowed());
        Get<LoginManager>().Login();
        UntilIdle();
        Assert.Equal((1, true, false), (Alerts, ClientErrorManager.FatalErrorActive, Get<LoginManager>().LoginFlowComplete));
    }

    [Fact]
    public void A_socket_that_stays_down_is_fatal_after_four_attempts()
    {
        // Refusing comes before cutting, or the client could reconnect in between.
        Server.Faults.RefuseSockets = true;
        Server.Faults.CutSockets();
        var socket = Connection.Client!.Socket!;
        // Each round lets one attempt fail and then moves on a second. The bound of 4 ends the
        // loop if no alert ever comes, and the check below then fails.
        while (Alerts == 0 && socket.ReconnectAttempts <= 4)
        {
            Until(() => !socket.IsOpen && !socket.IsConnecting);
            Frame(seconds: 1);
        }
        Assert.Equal((4, Words("ID_ERROR_CONNECTION_FAILED")), (socket.ReconnectAttempts, Text("Message")));
    }

    [Fact]
    public void A_failed_analytics_report_does_not_disturb_the_player()
    {
        // Marked fatal on purpose, as the strongest refusal that must still stay unseen.
        Refuse("/analytics/report-event", new Refusal("No") { Fatal = true });
        Refused(done => ClientUtils.RunAsync(() => Get<AnalyticsService>().ReportAnalyticsEvent(new PlayerLevel_AnalyticEvent()), done));
        Assert.Equal(0, Alerts);
    }

    private static string Words(string id) => LocalizationManager.Instance!.Localize(id);

    /// <summary>
    /// The lambda names its return type because a body that only throws gives the compiler none to
    /// infer.
    /// </summary>
    private void Refuse(string path, Refusal refusal) => Server.Routes.Replace(path, void (PlayerCall call) => throw refusal);
}
