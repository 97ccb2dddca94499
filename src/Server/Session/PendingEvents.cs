namespace Brask.Server;

/// <summary>What a player may have missed, oldest first.</summary>
internal sealed class PendingEvents
{
    private const int MaxCount = 50;

    public List<PendingEvent> Items { get; set; } = [];

    public void Add(PendingEvent pending) => Items = [.. Items.TakeLast(MaxCount - 1), pending];
}
