using Engine;

// Broadcasts from effects to message listeners.
public sealed partial class FXManager
{
    // Handler name by message id.
    private readonly Dictionary<string, string> messageIdDB = [];
    private readonly List<FXMessageListener> activeMessageList = [];

    public void RegisterMessageListener(FXMessageListener listener)
    {
        if (!activeMessageList.Contains(listener))
            activeMessageList.Add(listener);
    }

    public void UnRegisterMessageListener(FXMessageListener listener) => activeMessageList.Remove(listener);

    public void RegisterAllMessageListeners()
    {
        activeMessageList.Clear();
        activeMessageList.AddRange(Scenes.All<FXMessageListener>());
    }

    public void ClearMessageEntity() => activeMessageList.Clear();

    public void SendMessageToListener(SceneObject listener, string method) => listener.Send(method);

    /// <summary>Calls the handler that the message database names for the id. An unknown id does nothing.</summary>
    public void BroadMessageToAllListeners(string messageId, string userData)
    {
        if (!messageIdDB.TryGetValue(messageId, out string? method))
            return;
        // A message reaches every component of an object, so an object with two listeners gets it only once.
        foreach (var receiver in activeMessageList.Select(static listener => listener.Object).Distinct().ToList())
            receiver.Send(method, userData);
    }
}
