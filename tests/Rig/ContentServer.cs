using System.Net;
using System.Net.Sockets;
using System.Text;
using Brask.Client;

namespace Brask.Tests;

/// <summary>A small content network on this machine, which the game has joined: hands out what was put under a path.</summary>
public sealed class ContentServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public ContentServer()
    {
        listener.Start();
        ClientManager.ContentNetworkURI = Address;
        _ = Serve();
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>Ends every answer halfway.</summary>
    public bool CutsOff { get; set; }

    /// <summary>Asked for like a proxy does that lets only friends through. Null: nobody is asked.</summary>
    public string? Login { get; set; }

    public int Requests { get; private set; }

    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
            using var reader = new StreamReader(client.GetStream());
            string path = (await reader.ReadLineAsync().ConfigureAwait(false))!.Split(' ')[1];
            bool isFriend = Login == null;
            while (await reader.ReadLineAsync().ConfigureAwait(false) is { Length: > 0 } header)
                isFriend |= header == "Authorization: Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(Login ?? ""));

            Requests++;
            byte[] body = Files.GetValueOrDefault(path) ?? [];
            string status = !isFriend ? "401 Unauthorized\r\nWWW-Authenticate: Basic" : Files.ContainsKey(path) ? "200 OK" : "404 Not Found";
            string head = $"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head)).ConfigureAwait(false);
            await client.GetStream().WriteAsync(body.AsMemory(0, CutsOff ? body.Length / 2 : body.Length)).ConfigureAwait(false);
        }
    }
}
