using Brask.Pellam;

namespace Brask.Tests;

/// <summary>The errors that were logged while this lives.</summary>
public sealed class HeardErrors : List<string>, IDisposable
{
    public HeardErrors() => LogManager.OnLogError += Hear;

    public void Dispose() => LogManager.OnLogError -= Hear;

    private void Hear(string error, string callstack)
    {
        lock (this)
            Add(error);
    }
}
