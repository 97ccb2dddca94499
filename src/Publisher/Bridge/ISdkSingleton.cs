namespace ZorvSDK.Core;

/// <summary>Names the scene object and the method to which the device SDK sends a facade's answers.</summary>
public interface ISdkSingleton
{
    string CallbackName { get; }

    string SceneObjectName { get; }
}
