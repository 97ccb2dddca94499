/*
 * Serves the entries of Files over HTTP from memory, one connection after another. The constructor
 * starts listening and leaves the accept loop running in the background until Dispose.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brask.Sarvik.App;

/// <summary>A minimal HTTP file server on the loopback interface.</summary>
public sealed class LocalNetwork : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one, so Address is only meaningful once the listener has
    /// started.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public LocalNetwork()
    {
        listener.Start();
        _ = Task.Run(Serve);
    }

    /// <summary>By path.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>
    /// This also ends the loop: the pending accept fails outside its try block.
    /// </summary>
    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            try
            {
                await Answer(client.GetStream());
            }
            catch (IOException)
            {
                // The client disconnected.
            }
        }
    }

    private async Task Answer(NetworkStream stream)
    {
        using var reader = new StreamReader(stream);
        // "GET /a.json HTTP/1.1" gives "/a.json", so keys in Files need the leading slash.
        string path = (await reader.ReadLineAsync())?.Split(' ').ElementAtOrDefault(1) ?? "";
        // Skips the headers up to the empty line.
        while (await reader.ReadLineAsync() is { Length: > 0 })
            continue;
        bool isThere = Files.TryGetValue(path, out byte[]? body);
        string head = $"HTTP/1.1 {(isThere ? "200 OK" : "404 Not Found")}\r\nContent-Length: {body?.Length ?? 0}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
        await stream.WriteAsync(body);
    }
}
