using System.Buffers;
using System.Collections.Concurrent;

namespace Brask.SocketIO;

/// <summary>
/// Blocks for what arrives, which are used again and again. While thousands of clients send, the garbage collector would stop
/// everybody to copy as many new arrays.
/// </summary>
internal sealed class ArrivingMemory : MemoryPool<byte>
{
    private const int BlockBytes = 8 << 10;

    /// <summary>So many share one array, which is too large to be ever copied.</summary>
    private const int BlocksInARow = 64;

    private readonly ConcurrentQueue<Block> free = [];

    public static ArrivingMemory Instance { get; } = new();

    public override int MaxBufferSize => BlockBytes;

    public override IMemoryOwner<byte> Rent(int minBufferSize = -1)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minBufferSize, BlockBytes);
        return free.TryDequeue(out var block) ? block : AddRow();
    }

    protected override void Dispose(bool disposing)
    {
        // It lives as long as the process.
    }

    private Block AddRow()
    {
        var row = GC.AllocateUninitializedArray<byte>(BlocksInARow * BlockBytes).AsMemory();
        for (int i = 1; i < BlocksInARow; i++)
            free.Enqueue(new(free, row.Slice(i * BlockBytes, BlockBytes)));
        return new(free, row[..BlockBytes]);
    }

    private sealed class Block(ConcurrentQueue<Block> free, Memory<byte> memory) : IMemoryOwner<byte>
    {
        public Memory<byte> Memory => memory;

        public void Dispose() => free.Enqueue(this);
    }
}
