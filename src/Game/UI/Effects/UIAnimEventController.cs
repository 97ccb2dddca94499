using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets a clip's events broadcast a game event or call a screen back.</summary>
public sealed class UIAnimEventController : Component
{
    public string EventString = "";

    private Action<string>? onAnimEvent;

    public void RegisterCallback(Action<string>? callback) => onAnimEvent = callback;

    [Handler]
    public void TriggerEvent()
    {
        if (!string.IsNullOrEmpty(EventString))
            GameEventsManager.Instance.BroadcastMessage(EventString);
    }

    [Handler]
    public void TriggerEventWithId(string id) => onAnimEvent?.Invoke(id);
}
