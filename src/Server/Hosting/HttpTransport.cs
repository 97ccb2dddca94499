using Brask.SocketIO;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Requests and files over plain HTTP.</summary>
internal sealed class HttpTransport(Dispatcher dispatcher, NetworkFaults faults)
{
    /// <summary>What a client hasn't read yet is copied for his connection alone, so an answer goes to it in parts.</summary>
    private const int PartBytes = 16 << 10;

    public async Task ServeRequestAsync(HttpContext context)
    {
        var memory = ClientMemory.Share.Of(context);
        try
        {
            var reply = faults.Change(context.Request.Path.Value!, await AnswerAsync(context, memory));
            var answer = HostedFile.Json(reply.Error == null ? reply.Data : new { error = reply.Error });
            // The request itself is gone by now.
            memory.Add(answer.Bytes.Length - memory.Held);
            // From 500 on the client would not read the body, and would send the request again.
            context.Response.StatusCode = reply.Error?.statusCode is >= 400 and < 500 and var status ? status : StatusCodes.Status200OK;
            await WriteAsync(context, answer);
        }
        finally
        {
            memory.Add(-memory.Held);
        }
    }

    /// <param name="file">Null if there is none.</param>
    public async Task ServeFileAsync(HttpContext context, HostedFile? file)
    {
        if (await ExchangeAsync<HostedFile?>(context, send => send(file)) is { } found)
            await WriteAsync(context, found);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private static async Task WriteAsync(HttpContext context, HostedFile file)
    {
        context.Response.ContentType = file.ContentType;
        context.Response.ContentLength = file.Bytes.Length;
        for (int start = 0; start < file.Bytes.Length; start += PartBytes)
            await context.Response.Body.WriteAsync(file.Bytes.AsMemory(start..Math.Min(start + PartBytes, file.Bytes.Length)), context.RequestAborted);
    }

    /// <summary>Reads the request, and lets go of it before the client has read its answer.</summary>
    private async Task<Reply> AnswerAsync(HttpContext context, ClientMemory.Share memory)
    {
        // The context is used for another request once this one's connection is lost.
        var headers = context.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        string path = context.Request.Path.Value!;
        memory.PlayerId = dispatcher.KnownClients.Find(TokenPurpose.Session, headers.GetValueOrDefault(Sessions.TokenHeader));
        string? body = HttpMethods.IsGet(context.Request.Method)
            ? new JObject(context.Request.Query.Select(member => new JProperty(member.Key, member.Value.ToString()))).ToString()
            : await ReadBodyAsync(context.Request, memory);
        var tree = new Lazy<JToken?>(() => body == "" ? null : RequestReader.ReadTree(body ?? throw Refusal.TooLarge(), memory.PlayerId != null));
        var turn = Task.CompletedTask;
        try
        {
            return await ExchangeAsync<Reply>(context, send => turn = dispatcher.QueueAsync(memory, body ?? "", tree, () => Handle(path, headers, tree, send)));
        }
        finally
        {
            // The request of a client who has hung up still waits, and counts as his memory.
            await turn;
        }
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

    private void Handle(string path, Dictionary<string, string> headers, Lazy<JToken?> body, Action<Reply> send)
    {
        try
        {
            dispatcher.Handle(new(path, headers, body.Value), send);
        }
        catch (Refusal refusal)
        {
            send(new(refusal.ToError()));
        }
        catch (JsonException)
        {
            send(new(Refusal.BadRequest().ToError()));
        }
    }

    /// <returns>Null if it is too long.</returns>
    private async Task<string?> ReadBodyAsync(HttpRequest request, ClientMemory.Share memory)
    {
        // An oversized body is still read to its end, or the client would see a broken connection instead of the error.
        using var body = new ArrivingText();
        long length = 0;
        int? maxBytes = null;
        while (await request.Body.ReadAsync(body.GetFreeChunk()) is > 0 and var count)
        {
            length += count;
            if (length <= dispatcher.Options.MaxRequestBytes
                || length <= (maxBytes ??= dispatcher.FindMaxBytes(request.Path.Value!, request.Headers[Sessions.TokenHeader], memory)))
            {
                body.Keep(count);
                memory.Add(count);
            }
        }
        return length > body.Length ? null : body.Read();
    }
}
