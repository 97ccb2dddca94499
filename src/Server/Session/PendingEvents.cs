namespace Brask.Server;

/// <summary>A player's unacknowledged events, oldest first.</summary>
internal sealed class PendingEvents
{
    private const int MaxCount = 50;

    public List<PendingEvent> Items { get; set; } = [];

    public void Add(PendingEvent pending) => Items = [.. Items.TakeLast(MaxCount - 1), pending];
}
