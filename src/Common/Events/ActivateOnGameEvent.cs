/*
 * Listens for one named event while enabled and switches the target component on when it arrives,
 * whatever the payload. The target can be switched off at creation, to wait for that event.
 */
using Engine;

namespace Brask.Events;

/// <summary>Enables a component when a game event is broadcast. It is never disabled again.</summary>
public sealed class ActivateOnGameEvent : Component
{
    [GameEventsConstantsDropdown]
    public string gameEventName = "";

    public Component? targetComponent;
    public bool deactivateOnCreation;

    protected override void OnCreate()
    {
        if (deactivateOnCreation)
            Switch(false);
    }

    protected override void OnEnable()
    {
        // An empty name registers nothing. The name must not change while enabled, because
        // OnDisable unregisters by it.
        if (gameEventName.Length > 0)
            GameEventsManager.Instance.RegisterListener(gameEventName, OnGameEvent);
    }

    protected override void OnDisable()
    {
        if (gameEventName.Length > 0)
            GameEventsManager.Instance.UnregisterListener(gameEventName, OnGameEvent);
    }

    private void OnGameEvent(object? payload) => Switch(true);

    private void Switch(bool on)
    {
        // With no live target, the event has no effect.
        if (targetComponent.Live() is { } target)
            target.Enabled = on;
    }
}
