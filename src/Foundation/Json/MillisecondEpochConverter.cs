/*
 * Reads and writes dates in milliseconds: 86400000 is 1970-01-02.
 */
namespace Brask.Pellam;

public sealed class MillisecondEpochConverter() : EpochConverter(TimeSpan.TicksPerMillisecond);
