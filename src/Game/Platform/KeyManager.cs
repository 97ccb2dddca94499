/*
 * Gives callers one persistent object to ask for keys, though setting reports false and reading
 * yields an empty string. OnCreate makes the newest KeyManager the shared instance.
 */
using Brask.Pellam;
using Engine;

/// <summary>The place for a key store. No platform has one, so it keeps nothing.</summary>
public class KeyManager : Component
{
    private const string NotImplementedMessage = "TODO";

    private static KeyManager? _instance;

    public static KeyManager? Instance => _instance.Live();

    public static void Initialize(SceneObject? manager)
    {
        if (manager == null)
            LogManager.LogError("KeyMamager: Initialize failed, unable to find manager");
        // KeyManager_Android derives from Component, not from this class, so adding it leaves
        // Instance as it was. Without a manager nothing is added.
        manager?.Add<KeyManager_Android>();
    }

    public virtual bool SetKey(string id, string data)
    {
        Log.Info(NotImplementedMessage);
        return false;
    }

    public virtual string GetKey(string id)
    {
        Log.Info(NotImplementedMessage);
        return "";
    }

    public virtual void DeleteKey(string id) => Log.Info(NotImplementedMessage);

    protected override void OnCreate()
    {
        _instance = this;
        Object.Persist();
    }
}
