using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>The default ping times, with access to the device SDK's entry class.</summary>
public sealed class ServerSettingDataByAndroidPlugin : ServerSettingData
{
    private readonly AndroidJavaClass javaClass = AndroidJavaClass.ForFacade(typeof(ZorvMobileSdk));

    public T? CallJavaMethod<T>(string methodName, params object?[] args) => (T?)javaClass.CallStatic(methodName, args);
}
