using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>One class of the device SDK, under that class's name. Its constructor lists its methods.</summary>
internal abstract class StandInPlugin
{
    private readonly Dictionary<string, Func<DeviceCall, object?>> methods = [];

    public virtual string Name => GetType().Name;

    public Func<DeviceCall, object?>? Find(string name) => methods.GetValueOrDefault(name);

    /// <summary>Adds methods that do nothing and never answer.</summary>
    protected void Ignore(params string[] names)
    {
        foreach (string name in names)
            Return(name, _ => null);
    }

    /// <summary>Adds a method that never answers.</summary>
    protected void Do(string name, Action<DeviceCall> action) => Return(name, call =>
    {
        action(call);
        return null;
    });

    /// <summary>Adds a method that returns a text or a boolean at once.</summary>
    protected void Return(string name, Func<DeviceCall, object?> result) => methods.Add(name, result);

    /// <summary>Adds asynchronous methods that succeed without data.</summary>
    protected void Acknowledge(params string[] names)
    {
        foreach (string name in names)
            Answer(name, _ => new { });
    }

    /// <summary>Adds an asynchronous method that always succeeds.</summary>
    protected void Answer(string name, Func<DeviceCall, object> data) => Do(name, call => call.Succeed(data(call)));

    /// <summary>Adds an asynchronous method that takes time, and may fail with a <see cref="DeviceException"/>.</summary>
    protected void Answer<TData>(string name, ErrorDomain domain, Func<DeviceCall, Task<TData>> work) where TData : notnull =>
        Do(name, call => _ = AnswerWhenDone(call, domain, work));

    private static async Task AnswerWhenDone<TData>(DeviceCall call, ErrorDomain domain, Func<DeviceCall, Task<TData>> work)
        where TData : notnull
    {
        try
        {
            call.Succeed(await work(call));
        }
        catch (DeviceException error)
        {
            call.Fail(domain, error.Code, error.Message);
        }
        catch (Exception error)
        {
            Log.Error($"The device stand-in failed in {domain}", error);
            call.Fail(domain, (int)ErrorCode.ERR_UNKNOWN, error.Message);
        }
    }
}
