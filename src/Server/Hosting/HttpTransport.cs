using System.Text;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Requests and files over plain HTTP.</summary>
internal sealed class HttpTransport(Dispatcher dispatcher, NetworkFaults faults)
{
    public async Task ServeRequestAsync(HttpContext context)
    {
        Reply reply;
        try
        {
            var request = await ReadAsync(context.Request);
            reply = await ExchangeAsync<Reply>(context, send => dispatcher.Handle(request, send));
        }
        catch (Refusal refusal)
        {
            reply = new(refusal.ToError());
        }
        // From 500 on the client would not read the body, and would send the request again.
        context.Response.StatusCode = reply.Error?.statusCode is >= 400 and < 500 and var status ? status : StatusCodes.Status200OK;
        await WriteAsync(context, HostedFile.Json(reply.Error == null ? reply.Data : new { error = reply.Error }));
    }

    public async Task ServeFileAsync(HttpContext context, Func<HostedFile?> find)
    {
        if (await ExchangeAsync<HostedFile?>(context, send => send(find())) is { } file)
            await WriteAsync(context, file);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private static async Task WriteAsync(HttpContext context, HostedFile file)
    {
        context.Response.ContentType = file.ContentType;
        context.Response.ContentLength = file.Bytes.Length;
        await context.Response.Body.WriteAsync(file.Bytes);
    }

    /// <summary>Runs the work between the faults of request and answer. It ends by cancellation if the connection is lost.</summary>
    private Task<T> ExchangeAsync<T>(HttpContext context, Action<Action<T>> work)
    {
        string path = context.Request.Path.Value!;
        var outcome = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        faults.Pass(path, FaultStage.Request, () => work(Send), Cut);
        return outcome.Task.WaitAsync(context.RequestAborted);

        void Send(T answer) => faults.Pass(path, FaultStage.Answer, () => outcome.TrySetResult(answer), Cut);

        void Cut()
        {
            if (outcome.TrySetCanceled())
                context.Abort();
        }
    }

    private async Task<Request> ReadAsync(HttpRequest request)
    {
        var headers = request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        var body = HttpMethods.IsGet(request.Method)
            ? new JObject(request.Query.Select(member => new JProperty(member.Key, member.Value.ToString())))
            : await ReadBodyAsync(request);
        return new(request.Path.Value!, headers, body);
    }

    private async Task<JToken?> ReadBodyAsync(HttpRequest request)
    {
        // An oversized body is still read to its end, or the client would see a broken connection instead of the error.
        using var body = new MemoryStream();
        byte[] chunk = new byte[4096];
        long length = 0;
        int? maxLongBytes = null;
        while (await request.Body.ReadAsync(chunk) is > 0 and var count)
        {
            length += count;
            if (length <= dispatcher.Options.MaxRequestBytes
                || length <= (maxLongBytes ??= dispatcher.FindMaxBytes(request.Path.Value!, request.Headers[Sessions.TokenHeader])))
            {
                body.Write(chunk, 0, count);
            }
        }
        if (length > body.Length)
            throw Refusal.TooLarge();
        try
        {
            return length == 0 ? null : RequestReader.ReadTree(Encoding.UTF8.GetString(body.GetBuffer(), 0, (int)length));
        }
        catch (JsonException)
        {
            throw Refusal.BadRequest();
        }
    }
}
