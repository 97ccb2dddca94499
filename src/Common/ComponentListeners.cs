using System.Runtime.CompilerServices;
using Engine;

namespace Brask.Events;

/// <summary>Lets any component listen to game events until it is destroyed.</summary>
public static class ComponentListeners
{
    private static readonly ConditionalWeakTable<Component, EventListeners> listeners = [];

    /// <inheritdoc cref="EventListeners.Listen(string, Action)"/>
    public static void Listen(this Component component, string id, Action listener) => Of(component).Listen(id, listener);

    public static void Listen(this Component component, string id, Action<object?> listener) => Of(component).Listen(id, listener);

    /// <inheritdoc cref="EventListeners.Listen{T}"/>
    public static void Listen<T>(this Component component, string id, Action<T> listener) => Of(component).Listen(id, listener);

    /// <summary>Only needed to stop earlier than the component's destruction.</summary>
    public static void StopListening(this Component component, string id) => Of(component).StopListening(id);

    private static EventListeners Of(Component component) =>
        listeners.GetValue(component, static owner => owner.DisposeOnDestroy(new EventListeners()));
}
