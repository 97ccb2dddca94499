namespace ZorvSDK.Core;

/// <summary>The device's side of the bridge: the publisher's Java classes, or a stand-in for them.</summary>
public interface IDeviceSdk
{
    /// <summary>
    /// Calls a static method. An asynchronous method returns null and answers in a later frame, with one message to the
    /// scene object named in its arguments.
    /// </summary>
    /// <exception cref="MissingMethodException">The device has no such class or method.</exception>
    object? CallStatic(string className, string methodName, object?[] args);
}
