namespace Brask.Client;

/// <summary>
/// Notes when a part of a long message has passed, in either direction. On a slow line one takes minutes, and all that comes
/// after it waits. While it moves, the line isn't dead.
/// </summary>
public sealed class LineWatch
{
    /// <summary>Longer than a ping, and than most answers. Single bytes that trickle in are no sign of life.</summary>
    private const int PartBytes = 4096;

    private long lastPart = EasyTimer.Time.GetTimestamp();

    /// <summary>The time since the last part.</summary>
    public TimeSpan Silence => EasyTimer.Time.GetElapsedTime(Volatile.Read(ref lastPart));

    /// <param name="before">How much of the message had passed before.</param>
    /// <returns>Whether that completes a part.</returns>
    public bool Pass(long before, int bytes)
    {
        if (before / PartBytes == (before + bytes) / PartBytes)
            return false;
        Volatile.Write(ref lastPart, EasyTimer.Time.GetTimestamp());
        return true;
    }
}
