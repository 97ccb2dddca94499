using System.Net.WebSockets;
using System.Text;

namespace Brask.SocketIO;

/// <summary>Sends and receives whole text messages.</summary>
public static class WebSocketText
{
    private const int BeginningBytes = 4096;
    private const int SentPartBytes = 16 << 10;

    /// <summary>On a busy server each pause takes long, and a battle's replay has hundreds of parts.</summary>
    private const int PartsInARow = 16;

    /// <returns>The next message with its fragments joined, or null when the peer closes the connection.</returns>
    /// <param name="findMaxBytes">Is asked once about a message that is longer than <paramref name="maxBytes"/>, and gets its beginning.</param>
    /// <param name="onReceived">Hears of each part that is kept, in bytes.</param>
    /// <exception cref="MessageTooLongException">The message is too long. It was skipped, and the socket can go on.</exception>
    public static async Task<string?> ReceiveTextAsync(
        this WebSocket socket, int maxBytes, CancellationToken cancel, Func<string, int>? findMaxBytes = null, Action<int>? onReceived = null)
    {
        using var message = new ArrivingText();
        for (int part = 0; ; part++)
        {
            var receiving = socket.ReceiveAsync(message.GetFreeChunk(), cancel);
            // Whoever sends without a pause would keep this thread, and others wait for one.
            if (receiving.IsCompleted && part % PartsInARow == 0)
                await Task.Yield();
            var chunk = await receiving.ConfigureAwait(false);
            if (chunk.MessageType == WebSocketMessageType.Close)
                return null;
            if (message.Length <= maxBytes)
            {
                message.Keep(chunk.Count);
                onReceived?.Invoke(chunk.Count);
            }
            if (message.Length > maxBytes && findMaxBytes != null)
                (maxBytes, findMaxBytes) = (findMaxBytes(message.Read(BeginningBytes)), null);
            if (chunk.EndOfMessage)
                return message.Length <= maxBytes ? message.Read() : throw new MessageTooLongException(maxBytes, message.Read(BeginningBytes));
        }
    }

    /// <param name="onSent">
    /// Hears of each part that has had to wait for earlier ones to leave: how much was sent before, and its length in bytes. What the system
    /// takes at once may not have left: it does so on a dead line too.
    /// </param>
    /// <remarks>A WebSocket allows one send at a time.</remarks>
    public static async Task SendTextAsync(this WebSocket socket, string text, CancellationToken cancel, Action<int, int>? onSent = null)
    {
        byte[] message = Encoding.UTF8.GetBytes(text);
        int start = 0;
        do
        {
            int length = Math.Min(message.Length - start, SentPartBytes);
            var sending = socket.SendAsync(message.AsMemory(start, length), WebSocketMessageType.Text, endOfMessage: start + length == message.Length, cancel);
            bool hasToWait = !sending.IsCompleted;
            await sending.ConfigureAwait(false);
            if (hasToWait)
                onSent?.Invoke(start, length);
            start += length;
        }
        while (start < message.Length);
    }
}
