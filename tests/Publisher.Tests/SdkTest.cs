using Brask.Pellam;
using Brask.Tests;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests;

/// <summary>An initialised SDK on a device that only records its calls. The test sends the answers.</summary>
public abstract class SdkTest : HostTest, IDeviceSdk, Engine.ILogSink
{
    private string[] lastArguments = [];

    protected SdkTest()
    {
        // As in the game, whose default JSON settings must not reach the bridge.
        JsonConfig.Initialize();
        SdkData.Instance.Environment = new SdkEnvironment();
        AndroidJavaClass.DeviceSdk = this;
        ZorvMobileSdk.Instance.Initialize("app", "key", "1_0");
        Calls.Clear();
    }

    /// <summary>Each call as text. L stands for object name, callback name and callback id; ID for the id elsewhere.</summary>
    protected List<string> Calls { get; } = [];

    protected List<Reply> Replies { get; } = [];

    protected List<string> LogLines { get; } = [];

    /// <summary>Decides what the device returns from a method.</summary>
    protected Func<string, object?> DeviceResult { get; set; } = _ => null;

    /// <summary>The id of the newest asynchronous call.</summary>
    protected string CallbackId { get; private set; } = "";

    object? IDeviceSdk.CallStatic(string className, string methodName, object?[] args)
    {
        lastArguments = [.. args.Select(arg => arg is null ? "null" : FormattableString.Invariant($"{arg}"))];
        string arguments = string.Join(", ", lastArguments);
        if (lastArguments.FirstOrDefault(arg => Guid.TryParse(arg, out _)) is { } id)
        {
            CallbackId = id;
            arguments = arguments.Replace($"{args[0]}, onCallbackByPlugin, {id}", "L").Replace(id, "ID");
        }
        Calls.Add($"{className.Replace("com.zorvex.android.sdk.plugin.", "")}.{methodName}({arguments.Replace('"', '\'')})");
        return DeviceResult(methodName);
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error) => LogLines.Add(text);

    /// <summary>Sends a message as the device would. ' stands for a double quote, ID for the callback id.</summary>
    protected void Answer(string json, string? callbackId = null)
    {
        Scenes.Post(lastArguments[0], lastArguments[1], json.Replace('\'', '"').Replace("ID", callbackId ?? CallbackId));
        Frame();
    }

    protected Error TheError() => Assert.Single(Replies, reply => !reply.IsSucceed).Error!;
}
