using System.Buffers;
using System.Net.WebSockets;
using System.Text;

namespace Brask.SocketIO;

/// <summary>Sends and receives whole text messages.</summary>
public static class WebSocketText
{
    private const int ChunkBytes = 4096;

    /// <returns>The next message with its fragments joined, or null when the peer closes the connection.</returns>
    /// <exception cref="InvalidDataException">The message is longer than <paramref name="maxBytes"/>.</exception>
    public static async Task<string?> ReceiveTextAsync(this WebSocket socket, int maxBytes, CancellationToken cancel)
    {
        var message = new ArrayBufferWriter<byte>();
        while (true)
        {
            var chunk = await socket.ReceiveAsync(message.GetMemory(ChunkBytes), cancel).ConfigureAwait(false);
            if (chunk.MessageType == WebSocketMessageType.Close)
                return null;
            message.Advance(chunk.Count);
            if (message.WrittenCount > maxBytes)
                throw new InvalidDataException($"The socket message is longer than {maxBytes} bytes.");
            if (chunk.EndOfMessage)
                return Encoding.UTF8.GetString(message.WrittenSpan);
        }
    }

    /// <remarks>A WebSocket allows one send at a time.</remarks>
    public static Task SendTextAsync(this WebSocket socket, string text, CancellationToken cancel) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, cancel);
}
