using Engine;

namespace ZorvSDK.Core;

/// <summary>The base of every facade: one component for the whole run, bound to one class of the device SDK.</summary>
public abstract partial class SdkSingleton<T> : Component, ISdkSingleton, IDisposable where T : SdkSingleton<T>, new()
{
    private const string callbackName = nameof(onCallbackByPlugin);

    private static T? m_Instance;
    private AndroidJavaClass? _androidJavaClass;

    /// <summary>The facade's component. It is created on first use unless a scene already holds one.</summary>
    public static T Instance =>
        m_Instance = m_Instance.Live() ?? Scenes.All<T>().FirstOrDefault() ?? new SceneObject(typeof(T).FullName!).Add<T>();

    public string CallbackName => callbackName;

    public string SceneObjectName => Object.Name;

    /// <summary>False for a second component of the same facade.</summary>
    protected bool IsInstance => ReferenceEquals(m_Instance, this);

    private AndroidJavaClass? JavaClass => _androidJavaClass ??= GetAndroidJavaClass();

    /// <summary>The device SDK sends its answers here.</summary>
    [Handler]
    public void onCallbackByPlugin(string resultJson)
    {
        Utils.DebugLog(resultJson);
        ApiManager.ExecuteCallback(resultJson);
    }

    public virtual void Dispose()
    {
        if (IsInstance)
            m_Instance = null;
        // At once: while the object exists, Instance would find it again.
        Object.DestroyNow();
    }

    /// <returns>Null for a facade that has no device class; its calls do nothing.</returns>
    protected virtual AndroidJavaClass? GetAndroidJavaClass() => AndroidJavaClass.ForFacade(typeof(T));

    protected void CallJavaMethod(string methodName, params object?[] args) => JavaClass?.CallStatic(methodName, args);

    protected TResult? CallJavaMethod<TResult>(string methodName, params object?[] args) =>
        JavaClass is { } javaClass ? (TResult?)javaClass.CallStatic(methodName, args) : default;

    protected override void OnCreate()
    {
        if (m_Instance.Live() != null)
            return;
        m_Instance = (T)this;
        Object.Persist();
    }

    protected override void OnQuit() => m_Instance = null;
}
