using Engine;

namespace ZorvSDK.Core;

/// <summary>A handle on one class of the device SDK.</summary>
public sealed class AndroidJavaClass(string name)
{
    public const string Package = "com.zorvex.android.sdk.plugin";

    /// <summary>Receives all calls. It must be set before the SDK is initialised.</summary>
    public static IDeviceSdk? DeviceSdk
    {
        get;
        set
        {
            field = value;
            EngineHost.OnReset(static () => field = null);
        }
    }

    /// <summary>The class behind a facade: the facade's name followed by "Plugin".</summary>
    public static AndroidJavaClass ForFacade(Type facade) => new($"{Package}.{facade.Name}Plugin");

    public object? CallStatic(string methodName, object?[] args) =>
        (DeviceSdk ?? throw new InvalidOperationException("No device SDK is installed")).CallStatic(name, methodName, args);
}
