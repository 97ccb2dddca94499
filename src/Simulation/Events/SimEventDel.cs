using Brask.Pellam;

namespace Brask.Simulation;

/// <summary>An immutable ordered list of listeners, which may contain duplicates.</summary>
public sealed class SimEventDel
{
    private readonly ISimEventListener[] listeners;

    private SimEventDel(ISimEventListener[] listeners) => this.listeners = listeners;

    public static SimEventDel Combine(SimEventDel? list, ISimEventListener listener) =>
        new(list is null ? [listener] : [.. list.listeners, listener]);

    /// <summary>Removes the listener's last entry. Returns null for an empty list.</summary>
    public static SimEventDel? Remove(SimEventDel? list, ISimEventListener listener)
    {
        int index = list is null ? -1 : Array.LastIndexOf(list.listeners, listener);
        if (index < 0)
            return list;
        var rest = list!.listeners;
        return rest.Length == 1 ? null : new([.. rest[..index], .. rest[(index + 1)..]]);
    }

    /// <param name="allArePresentation">Treats every listener like an <see cref="ISimPresentationListener"/>.</param>
    public void Invoke(SimEvent e, bool allArePresentation = false)
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener.OnSimEvent(e);
            }
            catch (Exception failure) when (allArePresentation || listener is ISimPresentationListener)
            {
                LogManager.LogError($"{listener.GetType().Name} failed on {e.EventType}: {failure}", LogChannel.GAMEPLAY);
            }
        }
    }
}
