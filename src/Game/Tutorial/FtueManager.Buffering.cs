using Brask.Events;
using Brask.Pellam;

namespace Brask.Sarvik.Managers;

// Events that count for a step even when they come before it.
public sealed partial class FtueManager
{
    private readonly List<string> bufferedEvents = [];
    private EventListeners bufferListeners = new();

    /// <summary>Begins to remember the events of all buffered steps.</summary>
    public static bool Init()
    {
        if (Table is { } table && SettingsManager.Instance != null)
        {
            Instance?.ListenToBufferedEvents(table.Items.Where(step => step.BufferEvent && step.EventId != "").Select(step => step.EventId).Distinct());
            return Instance != null;
        }
        LogManager.Log(MissingManagersMessage);
        return false;
    }

    /// <param name="name">Empty forgets all.</param>
    public static void ClearBufferedEvents(string? name) =>
        Instance?.bufferedEvents.RemoveAll(id => string.IsNullOrEmpty(name) || id == name);

    private void ListenToBufferedEvents(IEnumerable<string> ids)
    {
        bufferListeners.Dispose();
        bufferListeners = new();
        foreach (string id in ids)
            bufferListeners.Listen(id, () => bufferedEvents.Add(id));
    }
}
