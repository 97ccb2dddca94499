/*
 * Carries out one attempt on the transport that Transmit picks. Both ways report to the same
 * RequestAttempt, which lets only the first outcome through to OnAttemptSettled. When it ends, its
 * token makes the socket forget the acknowledgement or cancels the HTTP call.
 */
using Brask.Pellam;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

// One attempt over the socket or over HTTP.
public sealed partial class RequestBuilder
{
    private void Transmit<T>() where T : BaseResponseWrapper, new()
    {
        // Cancel may have come after Send posted this call.
        if (IsCanceled)
            return;
        var attempt = inFlight = new RequestAttempt(TimeoutMs, client.Line, OnAttemptSettled);
        if (forceSocket || (!forceHttp && client.Socket is { IsOpen: true }))
            SendOverSocket<T>(attempt);
        else
            SendOverHttp<T>(attempt);
    }

    private void SendOverSocket<T>(RequestAttempt attempt) where T : BaseResponseWrapper
    {
        // Reached with a forced socket that is not open; there is no fallback to HTTP.
        if (client.Socket is not { IsOpen: true } socket)
        {
            attempt.Fail(ResponseError.NoConnection());
            return;
        }
        // JRaw inserts the finished body text as JSON; a plain string would be quoted and escaped
        // a second time.
        var forgetAck = socket.Emit(Path, client.Encoder.Encode(JsonSerialize(new Payload(headers, new JRaw(BodyStr())))), arguments =>
        {
            if (arguments == null)
                attempt.Fail(ResponseError.TimedOut());
            else
                ResponseDeserializer.DeserializeSocketResponse<T>(this, arguments, attempt.Settle);
        });
        // If the attempt has already ended, Register runs this at once, so nothing is left
        // waiting.
        attempt.Ended.Register(forgetAck);
    }

    private void SendOverHttp<T>(RequestAttempt attempt) where T : BaseResponseWrapper, new()
    {
        string url = Method == GET ? QueryString.Append(Host + Path, BodyStr()) : Host + Path;
        string? content = Method == GET ? null : BodyStr();
        // Copied because the task reads the headers on another thread, while Header can still
        // change the request's own.
        var sentHeaders = new Dictionary<string, string>(headers);
        attempt.TimeoutMessage = "Processing the request Timed Out!";
        Task.Run(async () =>
        {
            try
            {
                ReadHttpAnswer<T>(attempt, await HttpTransport.SendAsync(Method, url, sentHeaders, content, onDownloadProgress, client.Line, attempt.Ended));
            }
            catch (Exception failure)
            {
                attempt.Fail(DescribeHttpFailure(failure));
            }
        });
    }

    private void ReadHttpAnswer<T>(RequestAttempt attempt, HttpAnswer answer) where T : BaseResponseWrapper, new()
    {
        // Checked before rawResponse, so a 503 fails even a raw request, while a 404 reaches its
        // caller as an answer.
        if (answer.StatusCode >= 500)
            attempt.Fail(ResponseError.ServerUnavailable(answer.StatusCode));
        else if (rawResponse)
            attempt.Settle(null, new T { httpResponse = answer });
        else
            ResponseDeserializer.DeserializeHTTPResponse<T>(this, answer.Text, attempt.Settle);
    }

    private static ResponseError DescribeHttpFailure(Exception failure)
    {
        // If the attempt's own end caused this, it is already settled and the error goes no
        // further.
        if (failure is OperationCanceledException or ObjectDisposedException)
            return ResponseError.Aborted();
        if (failure.InnerException is System.Net.Sockets.SocketException { SocketErrorCode: System.Net.Sockets.SocketError.TimedOut })
        {
            LogManager.LogError("Connection Timed Out!", LogChannel.SERVER);
            return ResponseError.TimedOut();
        }
        LogManager.LogError($"Request Finished with Error! {failure.Message}\n{failure.StackTrace}", LogChannel.SERVER);
        return ResponseError.NoConnection();
    }
}
