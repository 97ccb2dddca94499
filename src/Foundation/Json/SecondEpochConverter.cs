/*
 * Reads and writes dates in seconds: 86400 is 1970-01-02.
 */
namespace Brask.Pellam;

public sealed class SecondEpochConverter() : EpochConverter(TimeSpan.TicksPerSecond);
