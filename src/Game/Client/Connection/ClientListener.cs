/*
 * Registers with the ClientManager on creation and leaves it on destruction; in between, the
 * manager hands over connection states, which are stored and passed to an overridable hook.
 */
using Engine;

namespace Brask.Client;

/// <summary>The base of components that follow the connection's state. They survive scene changes.</summary>
public abstract class ClientListener : Component
{
    public ConnectionState SubSystemState { get; private set; }

    public void OnSubSystemState(ConnectionState state)
    {
        // Stored first, so an override of the hook already reads the new value.
        SubSystemState = state;
        OnConnectionStateChange(state);
    }

    public virtual void OnConnectionStateChange(ConnectionState state)
    {
    }

    public virtual void OnFatalError(string message)
    {
    }

    public virtual void OnError(int code, string message)
    {
    }

    /// <summary>
    /// An override must call this base, or the listener is never registered and gets no states.
    /// </summary>
    protected override void OnCreate()
    {
        Object.Persist();
        ClientManager.Instance?.RegisterSubsystem(this);
    }

    protected override void OnDestroy() => ClientManager.Instance?.UnRegisterSubsystem(this);
}
