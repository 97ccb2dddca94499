using System.Runtime.InteropServices;
using System.Text;
using Brask.SocketIO;

namespace Brask.Tests.SocketIO;

public class ArrivingTextTests
{
    /// <summary>A stranger could otherwise fill the memory with single bytes, each in a block of its own.</summary>
    [Fact]
    public void A_text_that_comes_byte_by_byte_is_read_whole_and_takes_little_more_than_its_length()
    {
        string sent = string.Concat(Enumerable.Repeat("Grüße, 灯! ", 1000));
        byte[] bytes = Encoding.UTF8.GetBytes(sent);
        // Blocks may share an array. What is free of one always reaches to its end.
        Dictionary<(byte[]? Array, int End), int> blocks = [];
        using var text = new ArrivingText();
        foreach (byte part in bytes)
        {
            var free = text.GetFreeChunk();
            free.Span[0] = part;
            text.Keep(1);
            MemoryMarshal.TryGetArray<byte>(free, out var array);
            blocks.TryAdd((array.Array, array.Offset + array.Count), array.Count);
        }

        Assert.Equal(sent, text.Read());
        Assert.InRange(blocks.Values.Sum(), bytes.Length, bytes.Length + 8192);
    }
}
