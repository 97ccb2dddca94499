using System.Net;
using Engine;

namespace ZorvSDK.Core;

// The requests between their call and their answer.
public sealed partial class ZorvHttp
{
    private const int ExpiredSessionCode = 3325;

    private readonly Dictionary<int, RequestRawData> requestsPool = [];
    private readonly OrderedDictionary<int, RequestRawData.Status> requestsStatus = [];
    private bool isProcessingForSessionRefresh;

    public void AddRequestToPool(RequestRawData request)
    {
        requestsPool[request.ID] = request;
        requestsStatus[request.ID] = RequestRawData.Status.IsReady;
    }

    public void RemoveRequestFromPool(RequestRawData request)
    {
        requestsPool.Remove(request.ID);
        requestsStatus.Remove(request.ID);
    }

    public RequestRawData.Status GetRequestStatus(RequestRawData request) => requestsStatus[request.ID];

    /// <summary>Forgets the answered requests.</summary>
    public void ClearRequests()
    {
        for (int i = requestsStatus.Count - 1; i >= 0; i--)
        {
            var (id, status) = requestsStatus.GetAt(i);
            if (status != RequestRawData.Status.IsDone)
                continue;
            requestsStatus.RemoveAt(i);
            requestsPool.Remove(id);
        }
    }

    public IEnumerator<Wait> LoopForRequest()
    {
        var round = new List<RequestRawData>();
        while (true)
        {
            CollectReady(round);
            foreach (var request in round)
            {
                Run(SendRequestToServer(request));
                yield return Wait.Frame;
            }
            ClearRequests();
            yield return Wait.Frame;
        }
    }

    public IEnumerator<Wait> SendRequestToServer(RequestRawData request)
    {
        // While the session is renewed, requests wait. If that fails, they leave the pool.
        if (!request.IsForSessionUpdating && (isProcessingForSessionRefresh || !requestsPool.ContainsKey(request.ID)))
            yield break;

        requestsStatus[request.ID] = RequestRawData.Status.IsRequesting;
        string? session = Session.Instance.Id;
        var exchange = Exchange(request);
        yield return Wait.For(exchange);

        requestsStatus[request.ID] = RequestRawData.Status.IsDone;
        var (status, result) = exchange.Result;
        if (request.IsForSessionUpdating || status == HttpStatusCode.OK || !IsExpiredSession(result))
            Answer(request, status, result);
        else if (request.IsRepeated)
            AnswerInvalidSession(request);
        else
        {
            AddRequestToPool(request with { IsRepeated = true });
            // A late answer may still speak of the session before the renewal.
            if (session == Session.Instance.Id)
                ProcessingForError_3325();
        }
    }

    /// <summary>Renews the session, unless that is already under way. The waiting requests go on after it or fail with it.</summary>
    public void ProcessingForError_3325()
    {
        if (isProcessingForSessionRefresh)
            return;
        isProcessingForSessionRefresh = true;
        var header = new JWTHeader(AccessTokenType.Session) { RequestParameters = { ["session_secret"] = Session.Instance.Secret } };
        Run(SendRequestToServer(new RequestRawData(HTTPMethodType.POST, SessionPath, header, null, UriType.API, EndRenewal)
        {
            IsForSessionUpdating = true,
        }));
    }

    private void EndRenewal(bool isSuccess, string result)
    {
        isProcessingForSessionRefresh = false;
        if (isSuccess && Session.Instance.Parse(result))
            return;

        Session.Instance.Clear();
        var waiting = new List<RequestRawData>();
        CollectReady(waiting);
        waiting.ForEach(RemoveRequestFromPool);
        waiting.ForEach(AnswerInvalidSession);
    }

    private void CollectReady(List<RequestRawData> requests)
    {
        requests.Clear();
        foreach (var (id, status) in requestsStatus)
            if (status == RequestRawData.Status.IsReady)
                requests.Add(requestsPool[id]);
    }

    private void AnswerInvalidSession(RequestRawData request) =>
        Answer(request, default, FailureText(ErrorCode.ERR_INVALID_SESSION, "The session has expired and cannot be renewed"));

    private void Answer(RequestRawData request, HttpStatusCode status, string result)
    {
        AnswerStatus = status;
        RequestData.LogExceptions(() => request.Action(status == HttpStatusCode.OK, result));
        AnswerStatus = default;
    }

    /// <returns>The platform's answer, or status 0 and the failure.</returns>
    private static async Task<(HttpStatusCode Status, string Result)> Exchange(RequestRawData request)
    {
        try
        {
            using var message = request.CreateToEngineWebRequest();
            string address = WithoutSession(message.RequestUri!);
            string body = await message.Content!.ReadAsStringAsync();
            Utils.DebugLog($"[Request[{request.ID}]] <{address}>\n\nBody Data = {body}");

            var answer = await SdkHttp.Send(message);
            string logged = request.Path.StartsWith("/sessions/", StringComparison.Ordinal) ? "" : answer.Text;
            Utils.DebugLog($"[Response[{request.ID}]] <{address}> ResponseCode: {(int)answer.Status}\n{logged}");
            return answer;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            return (default, FailureText(ErrorCode.ERR_NETWORK_NO_CONNECTION, error.Message));
        }
        catch (Exception error)
        {
            return (default, FailureText(ApiManager.CodeOf(error), error.Message));
        }
    }

    /// <summary>Makes the address fit for a log: the path of a session contains its id.</summary>
    private static string WithoutSession(Uri address) =>
        Session.Instance.IsReady() ? address.AbsoluteUri.Replace(Uri.EscapeDataString(Session.Instance.Id!), "***") : address.AbsoluteUri;

    private static bool IsExpiredSession(string result) =>
        SdkJson.FindObject(result) is { } error && (error["code"] ?? error["error"])?.FindInt() == ExpiredSessionCode;
}
